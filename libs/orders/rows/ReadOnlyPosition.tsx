/*
 * Lays out an open futures position by itself, without TradingItem and without any press handling.
 * The instrument leads to the market, which supplies the description and the decimals of the
 * result, and to the leverage info that feeds the badges. Size, side and result are then formatted
 * and placed in two columns beside the pair's icon.
 */
import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { OrderSide } from '@veltra/api/enumerations'
import { ZimAssetPairIcon } from '@veltra/design/asset-icon'
import { signGain } from '@veltra/app-shared/formatting/signGain'
import { Badge } from '@veltra/design/badge'
import { Layout } from '@veltra/design/layout'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { useOrderSize } from '../hooks/useOrderSize'
import { useTradeItemLeverageInfo } from '../hooks/useTradeItemLeverageInfo'
import { useTradingBadges } from '../hooks/useTradingBadges'

export interface ReadOnlyPositionProps extends SpacingProps {
  /** Exchange codes. */
  base: string
  quote: string
  instrument: string
  /**
   * Passes through useTradeItemLeverageInfo first; the badges get the leverage that hook returns.
   */
  leverage?: string | number
  side: OrderSide
  /** In the base asset. */
  volume: string
  /** Profit or loss in the quote asset. */
  net: string
  /**
   * Its line is left out when there is no text. The sign is added here, but the tone comes from
   * net.
   */
  percentageText?: string
}

/** An open futures position, to look at. */
export const ReadOnlyPosition = ({
  base,
  quote,
  instrument,
  leverage,
  side,
  volume,
  net,
  percentageText,
  ...spacing
}: ReadOnlyPositionProps) => {
  const { t } = useTranslation()
  // May be missing, so the decimals and the description are read optionally; without a description
  // the title is just the name of the base asset, with no trailing space.
  const market = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
  const { isIsolated, displayLeverage } = useTradeItemLeverageInfo({ instrument, leverage })
  const badges = useTradingBadges({ leverage: displayLeverage, isIsolated })
  const size = useOrderSize({ pair: `${base}/${quote}`, size: volume })
  // The decimals come from the futures market, unlike in OpenPositionItem, which asks for the
  // display decimals of the quote asset.
  const netFormatter = useParameterizedSelector(AssetFormatter, {
    assetId: quote,
    numDecimals: market?.volumeInQuoteDecimals,
    shouldTruncate: true,
  })
  const baseName = getCommonAssetName(base)
  // Colours the result and its percentage. Inside the badge callback the same name means the
  // badge's own tone, which falls back to neutral.
  const tone = Number(net) > 0 ? 'positive' : 'negative'
  return (
    <Layout horizontal align="center" gap={4} {...spacing}>
      <ZimAssetPairIcon base={base} quote={quote} />
      <Layout flex gap={1}>
        <Layout horizontal align="center" wrap gap={2}>
          <Text>
            <Text tone={side === 'buy' ? 'positive' : 'negative'}>{t(`Trades.Positions.side-${side}`)}</Text>{' '}
            {[baseName, market?.marketDescription].filter(Boolean).join(' ')}
          </Text>
          {badges?.map(({ name, tone = 'neutral' }) => (
            <Badge key={name} text={name} tone={tone} size="sm" />
          ))}
        </Layout>
        <ZimTextDuo type="body2" primaryText={size} secondaryText={baseName} />
      </Layout>
      <Layout align="end" gap={1} style={{ maxWidth: '80%' }}>
        {!!percentageText && <Text tone={tone}>{signGain(percentageText)}</Text>}
        <Text type="body2" tone={tone}>
          {`${signGain(netFormatter.format(net))} ${getCommonAssetName(quote)}`}
        </Text>
      </Layout>
    </Layout>
  )
}
