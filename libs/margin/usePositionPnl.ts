import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { createLoadingSelector } from '@veltra/framework/loading'
import { EMPTY_ARRAY } from '@veltra/market-data/collections'
import { useAssetValueConversion } from '@veltra/market-data/conversion/hooks'
import { fetchBundledPositions } from './positions/actions'
import { getUniqueAssetsOfOpenPositions } from './positions/openPosition'
import { spotOpenBundledPositionsFormattedSelector } from './positions/selectors'

const isFetching = createLoadingSelector(fetchBundledPositions)

/** What the open margin positions have gained or lost, in the user's currency. */
export const usePositionPnl = () => {
  const currency = getCommonAssetName(useSelector(quoteSelector))
  const loaded = useSelector(spotOpenBundledPositionsFormattedSelector)
  const isFirstLoad = useSelector(isFetching) && !loaded
  const positions = loaded ?? EMPTY_ARRAY
  const assets = getUniqueAssetsOfOpenPositions(positions).map(getCommonAssetName)
  const conversion = useAssetValueConversion(assets, currency)

  let cost = 0
  let net = 0
  for (const position of positions) {
    const quote = getCommonAssetName(position.quote)
    const price = quote === currency ? 1 : (conversion.getConvertedPrice(quote) ?? 0)
    cost += price * Number(position.cost)
    net += price * Number(position.net)
  }
  return {
    loading: !conversion.loaded || isFirstLoad,
    totalPnlValue: net,
    /** "+1.25%" */
    totalPnlPercent: formatPercentage(cost > 0 ? (net / cost) * 100 : 0, true, true),
  }
}
