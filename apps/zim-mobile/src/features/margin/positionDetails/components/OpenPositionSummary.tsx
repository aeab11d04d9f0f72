import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { signGain } from '@veltra/app-shared/formatting/signGain'
import { Badge } from '@veltra/design/badge'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { DetailNavBar } from '@veltra/orders/details/DetailNavBar'
import { useOrderSize } from '@veltra/orders/hooks/useOrderSize'
import { useTradeItemLeverageInfo } from '@veltra/orders/hooks/useTradeItemLeverageInfo'
import { useTradingBadges } from '@veltra/orders/hooks/useTradingBadges'
import { isFuturesPosition, type AnyPosition } from '../position'

interface OpenPositionSummaryProps {
  position: AnyPosition
  isClosed?: boolean
}

/** Heads the screens of a position: its market, side and size, and what it has gained while it is open. */
export const OpenPositionSummary = ({ position, isClosed = false }: OpenPositionSummaryProps) => {
  const { t } = useTranslation()
  const { base, quote, type, volume_open, net, profitAndLoss } = position
  const instrument = isFuturesPosition(position) ? position.instrument : undefined
  const market = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
  const { displayLeverage, isIsolated } = useTradeItemLeverageInfo({
    instrument,
    leverage: position.leverage,
  })
  const badges = useTradingBadges({ leverage: displayLeverage, isIsolated })
  const isLong = type === 'buy'
  return (
    <>
      <DetailNavBar base={base} quote={quote} instrument={instrument} />
      <Layout align="center" gap={2} spacingHorizontal={6}>
        <Text type="heading4" tone={isLong ? 'positive' : 'negative'}>
          {t(`Trades.Positions.${isLong ? 'long' : 'short'}`)}
        </Text>
        <Layout horizontal align="center" justify="center" wrap>
          <ZimTextDuo
            type="heading3"
            primaryText={useOrderSize({ pair: `${base}/${quote}`, size: volume_open })}
            secondaryText={[getCommonAssetName(base), market?.marketDescription].filter(Boolean).join(' ')}
          />
          {badges?.map(({ name, tone = 'neutral' }) => (
            <Badge key={name} text={name} tone={tone} size="sm" spacingStart={2} />
          ))}
        </Layout>
        {!isClosed && <Text tone={Number(net) < 0 ? 'negative' : 'positive'}>{signGain(profitAndLoss)}</Text>}
      </Layout>
    </>
  )
}
