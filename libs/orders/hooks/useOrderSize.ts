import { AssetFormatter } from '@veltra/app-shared/formatting'
import { useParameterizedSelector } from '@veltra/framework/hooks'

/** The size of an order as amounts of its base asset are written; empty without a pair. */
export const useOrderSize = ({ pair, size }: { pair?: string; size: number | string }) => {
  const [assetId = ''] = (pair ?? '').split('/')
  const formatter = useParameterizedSelector(AssetFormatter, { assetId, decimalPrecision: 'decimals' })
  return pair ? formatter.format(size) : ''
}
