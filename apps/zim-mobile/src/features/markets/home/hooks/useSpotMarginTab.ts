import { isEqual } from 'es-toolkit/predicate'
import { useDispatch, useSelector } from 'react-redux'
import {
  assetPairsIsEmptySelector,
  spotMarginAssetPairsSelector,
} from '@veltra/market-data/assetsList/selectors'
import {
  resetFilters,
  spotMarginSortBySelector,
  spotMarginTimePeriodFilterSelector,
} from '@veltra/market-data/homeFilters'
import type { HomeTabData } from '../HomeTabData'

export const useSpotMarginTab = (): HomeTabData => {
  const dispatch = useDispatch()
  // New figures sort the list anew, mostly into the order that it has.
  const assetPairs = useSelector(spotMarginAssetPairsSelector, isEqual)
  const hasNoData = useSelector(assetPairsIsEmptySelector)
  return {
    assetPairs,
    hasNoData,
    hasNoResults: !hasNoData && assetPairs.length === 0,
    onClearSettings: () => void dispatch(resetFilters('SpotMargin')),
    period: useSelector(spotMarginTimePeriodFilterSelector),
    sortBy: useSelector(spotMarginSortBySelector),
  }
}
