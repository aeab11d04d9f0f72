import { memo } from 'react'
import { useDispatch } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { addAssetPairBookmark, removeAssetPairBookmark } from '@veltra/market-data/assetsList/actions'
import { isAssetPairBookmarkedSelector } from '@veltra/market-data/assetsList/selectors'
import { AssetPairLeverage } from '@veltra/market-data/pairs/pairFacts'
import { trackFavorite, useSearchResult } from '../hooks/useSearchResult'
import { BaseSearchListItem } from './BaseSearchListItem'

export const SpotSearchListItem = memo(({ base, quote }: { base: string; quote: string }) => {
  const dispatch = useDispatch()
  const assetPairId = base + quote
  const isFavorite = useParameterizedSelector(isAssetPairBookmarkedSelector, { assetPairId })
  const { handlePress } = useSearchResult({ base, quote })

  const toggleFavorites = () => {
    trackFavorite(isFavorite, { pair: assetPairId })
    dispatch(
      isFavorite
        ? removeAssetPairBookmark(assetPairId, 'Favourite button')
        : addAssetPairBookmark({ assetPairId, eventContext: 'Favourite button' }),
    )
  }
  return (
    <BaseSearchListItem
      base={base}
      quote={quote}
      leverage={useParameterizedSelector(AssetPairLeverage, { assetPairId })}
      isFavorite={isFavorite}
      toggleFavorites={toggleFavorites}
      handlePress={handlePress}
    />
  )
})
