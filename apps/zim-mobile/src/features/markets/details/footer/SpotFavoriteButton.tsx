import { useDispatch } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { addAssetPairBookmark, removeAssetPairBookmark } from '@veltra/market-data/assetsList/actions'
import { isAssetPairBookmarkedSelector } from '@veltra/market-data/assetsList/selectors'
import { useMarketParams } from '../hooks/useMarketParams'
import { getProduct } from '../product'
import { FavoriteButton } from './FavoriteButton'

const EVENT_CONTEXT = 'Favourite button'

export const SpotFavoriteButton = () => {
  const dispatch = useDispatch()
  const { baseSymbol, quoteSymbol } = useMarketParams()
  const assetPairId = baseSymbol + quoteSymbol
  const isFavorite = !!useParameterizedSelector(isAssetPairBookmarkedSelector, { assetPairId })

  const toggle = () => {
    trackEvent(isFavorite ? 'Pair unfavorited' : 'Pair favorited', {
      location: 'Market details',
      pair: assetPairId,
      product: getProduct(false),
    })
    dispatch(
      isFavorite
        ? removeAssetPairBookmark(assetPairId, EVENT_CONTEXT)
        : addAssetPairBookmark({ assetPairId, eventContext: EVENT_CONTEXT }),
    )
  }
  const name = `${getCommonAssetName(baseSymbol)} ${getCommonAssetName(quoteSymbol)}`
  return <FavoriteButton isFavorite={isFavorite} name={name} onPress={toggle} />
}
