import { useSelector } from 'react-redux'
import {
  historicalBalanceChartTypesSelector,
  pnlChartTypesSelector,
} from '@veltra/app-shared/flags/featureSelectors'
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

// Which accounts the chart of profits and losses covers.

export const useSelectedAccountPnlAll = () =>
  useSelector((state: RootState) => pnlChartTypesSelector(state).all)
export const useSelectedAccountPnlSpot = () =>
  useSelector((state: RootState) => pnlChartTypesSelector(state).spot)
export const useSelectedAccountPnlFutures = () =>
  useSelector((state: RootState) => pnlChartTypesSelector(state).futures)

const createCategoryTest = (category: string) => (categories?: readonly string[]) =>
  categories?.includes(category) ?? false

export const shouldChartIncludeFuturesBalance = createCategoryTest('multi-futures-cash')
export const shouldChartIncludeFuturesPnL = createCategoryTest('multi-futures-unrealized-pnl')
export const shouldChartIncludeSpotMarginPnL = createCategoryTest('sm-unrealized-pnl')
