import { useDispatch } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { addFutureToBookmarks, removeFutureFromBookmarks } from '@veltra/market-data/assetsList/actions'
import { isFutureBookmarkedSelector } from '@veltra/market-data/assetsList/selectors'
import { useMarketParams } from '../hooks/useMarketParams'
import { getProduct } from '../product'
import { FavoriteButton } from './FavoriteButton'

export const FuturesFavoriteButton = () => {
  const dispatch = useDispatch()
  const { instrument = '' } = useMarketParams()
  const isFavorite = !!useParameterizedSelector(isFutureBookmarkedSelector, { instrument })

  const toggle = () => {
    dispatch(isFavorite ? removeFutureFromBookmarks(instrument) : addFutureToBookmarks(instrument))
    trackEvent(isFavorite ? 'Pair unfavorited' : 'Pair favorited', {
      location: 'Market details',
      instrument,
      product: getProduct(true),
    })
  }
  return <FavoriteButton isFavorite={isFavorite} name={instrument} onPress={toggle} />
}
