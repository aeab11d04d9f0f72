import type { ChartContext } from './actions'

const createCategoryTest = (category: string) => (assetCategory?: string) => assetCategory === category

export const isSpotAssetCategory = createCategoryTest('spot')
export const isStakingAssetCategory = createCategoryTest('staking')
export const isFuturesAssetCategory = createCategoryTest('futures')
export const isAllAssetCategory = createCategoryTest('all')

export type ChartKind = 'asset' | 'spot' | 'staking' | 'futures' | 'all'

/** Each kind of chart has a place of its own in the slice. */
export const getChartKind = ({ assetName, assetCategory }: ChartContext): ChartKind => {
  if (assetName) return 'asset'
  if (isSpotAssetCategory(assetCategory)) return 'spot'
  if (isStakingAssetCategory(assetCategory)) return 'staking'
  return isFuturesAssetCategory(assetCategory) ? 'futures' : 'all'
}

/** Names a chart among all that may load. */
export const getChartKey = (context: ChartContext) => context.assetName ?? getChartKind(context)
