import { getCommonAssetName } from '@veltra/api/assetNames'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { useTicker } from '@veltra/market-data/tickers/hooks'
import { DetailRow } from '@veltra/orders/details/DetailRow'

const PRICE = ['price'] as const

/** What the market pays, live. */
export const CurrentPrice = ({ base, quote }: { base: string; quote: string }) => {
  const formatter = useParameterizedSelector(AssetPriceFormatter, { base, quote })
  const price = useTicker(base, quote, { subscribeTo: PRICE })?.price
  return (
    <DetailRow
      label="tradingActivity.details.currentPrice"
      value={price ? formatter.format(price) : ''}
      unit={price ? getCommonAssetName(quote) : ''}
    />
  )
}
