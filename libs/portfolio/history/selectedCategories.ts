import { useSelector } from 'react-redux'
import { historicalBalanceChartTypesSelector } from '@veltra/app-shared/flags/featureSelectors'
import type { RootState } from '@veltra/framework/state'

// What the chart of each page of the portfolio covers.

export const selectedAssetCategoriesAll = (state: RootState) => historicalBalanceChartTypesSelector(state).all
export const selectedAssetCategoriesSpot = (state: RootState) =>
  historicalBalanceChartTypesSelector(state).spot
export const selectedAssetCategoriesFutures = (state: RootState) =>
  historicalBalanceChartTypesSelector(state).futures
export const selectedAssetCategoriesEarn = (state: RootState) =>
  historicalBalanceChartTypesSelector(state).earn

export const useSelectedAssetCategoriesAll = () => useSelector(selectedAssetCategoriesAll)
export const useSelectedAssetCategoriesSpot = () => useSelector(selectedAssetCategoriesSpot)
export const useSelectedAssetCategoriesFutures = () => useSelector(selectedAssetCategoriesFutures)
export const useSelectedAssetCategoriesEarn = () => useSelector(selectedAssetCategoriesEarn)
