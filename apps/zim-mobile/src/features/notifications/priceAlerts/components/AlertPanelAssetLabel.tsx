import { getCommonAssetName } from '@veltra/api/assetNames'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import type { AlertMarket } from '@veltra/notifications/priceAlerts/actions'

/** Names a pair by both assets, and a future by the first and its maturity. */
export const AlertPanelAssetLabel = ({ base, quote, instrument }: AlertMarket) => {
  const future = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
  const name = getCommonAssetName(base)
  return future?.marketDescription ? (
    <ZimTextDuo primaryText={name} secondaryText={future.marketDescription} />
  ) : (
    <Text type="label1">{`${name}/${getCommonAssetName(quote)}`}</Text>
  )
}
