import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { initAssetPairsBookmark } from '@veltra/market-data/assetsList/actions'
import { shouldInitFavoritesSelector } from '@veltra/market-data/assetsList/selectors'

/** Gives who is new some favourites, as soon as all that decides about them is known. */
export const InitFavorites = () => {
  const dispatch = useDispatch()
  const isTime = useSelector(shouldInitFavoritesSelector)
  useEffect(() => {
    if (isTime) dispatch(initAssetPairsBookmark())
  }, [dispatch, isTime])
  return null
}
