import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useAssetValueConversion } from '@veltra/market-data/conversion/hooks'
import { getUniqueAssetsOfOpenPositions } from './positions/openPosition'
import {
  isLoadingFistTimeOpenBundledPositionsSelector,
  spotOpenBundledPositionsFormattedSelector,
} from './positions/selectors'

/** What the open margin positions have gained or lost, in the user's currency. */
export const usePositionPnl = () => {
  const currency = getCommonAssetName(useSelector(quoteSelector))
  const positions = useSelector(spotOpenBundledPositionsFormattedSelector) ?? EMPTY_ARRAY
  const areMissing = useSelector(isLoadingFistTimeOpenBundledPositionsSelector)
  const assets = getUniqueAssetsOfOpenPositions(positions).map(getCommonAssetName)
  const { loaded, getConvertedPrice } = useAssetValueConversion(assets, currency)

  const sumUp = (field: 'cost_open' | 'net') =>
    positions
      .reduce((sum, position) => {
        const quote = getCommonAssetName(position.quote)
        const price = quote === currency ? 1 : (getConvertedPrice(quote) ?? NaN)
        return sum.add(new NumberValue(position[field]).multiply(price))
      }, new NumberValue(0))
      .toNumber()
  const cost = sumUp('cost_open')
  const net = sumUp('net')
  const isKnown = !areMissing && loaded && !Number.isNaN(net)
  return {
    /** Absent until the positions and their prices are known. */
    totalPnlValue: isKnown ? net : undefined,
    /** "+1.25%" */
    totalPnlPercent: isKnown ? formatPercentage(cost > 0 ? (net / cost) * 100 : 0, true, true) : undefined,
  }
}
