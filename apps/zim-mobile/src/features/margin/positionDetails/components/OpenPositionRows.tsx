import { useTranslation } from 'react-i18next'
import { getNumberFormatter } from '@veltra/app-shared/formatting'
import { signGain } from '@veltra/app-shared/formatting/signGain'
import { numberLocaleSelector } from '@veltra/app-shared/formatting/selectors'
import { Divider } from '@veltra/design/divider'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { DetailRow } from '@veltra/orders/details/DetailRow'
import { useOrderFormats } from '@veltra/orders/details/useOrderFormats'
import { useSelector } from 'react-redux'
import { isFuturesPosition, type AnyPosition } from '../position'
import { CurrentPrice } from './CurrentPrice'

type Amount = string | number

/** All that is known of a position. */
export const OpenPositionRows = ({ position }: { position: AnyPosition }) => {
  const { t } = useTranslation()
  const { base, quote, net, time } = position
  const future = isFuturesPosition(position) ? position : undefined
  const priceDecimals = useParameterizedSelector(futureInstrumentSelector, {
    symbol: future?.instrument,
  })?.priceDecimals
  const { baseName, quoteName, formatPrice, formatBase } = useOrderFormats({ base, quote, priceDecimals })
  const money = useParameterizedSelector(AssetFormatter, {
    assetId: quote,
    decimalPrecision: 'display_decimals',
  })
  const factors = getNumberFormatter(useSelector(numberLocaleSelector), { minFractions: 2, maxFractions: 2 })

  const price = (name: string, value: Amount) => (
    <DetailRow label={`tradingActivity.details.${name}`} value={formatPrice(value)} unit={quoteName} />
  )
  const amount = (name: string, value: Amount) => (
    <DetailRow label={`tradingActivity.details.${name}`} value={money.format(value || 0)} unit={quoteName} />
  )
  return (
    <>
      <DetailRow
        label={`tradingActivity.details.${future ? 'profitAndLossRoE' : 'profitAndLoss'}`}
        value={`${signGain(money.format(net))} ${quoteName} (${signGain(position.profitAndLoss)})`}
        tone={Number(net) < 0 ? 'negative' : 'positive'}
      />
      <DetailRow
        label="tradingActivity.details.side"
        value={t(`Trades.Positions.${position.type === 'buy' ? 'long' : 'short'}`)}
      />
      <DetailRow label="tradingActivity.details.pair" value={`${baseName}/${quoteName}`} />
      <Divider spacingBottom={4} />
      <DetailRow
        label={`tradingActivity.details.${future ? 'openQuantity' : 'totalOpenQuantity'}`}
        value={formatBase(position.volume_open)}
        unit={baseName}
      />
      {price(future ? 'openingPrice' : 'averageOpeningPrice', position.averagePrice)}
      {future ? (
        <>
          {price('markPrice', future.markPrice)}
          {price('indexPrice', future.indexPrice)}
          {/* Without one, no price can close the position. */}
          {!!future.liquidation && price('liquidation', future.liquidation)}
        </>
      ) : (
        <CurrentPrice base={base} quote={quote} />
      )}
      {/* What was closed of it has its own result. */}
      {amount('totalCost', isFuturesPosition(position) ? position.cost : position.cost_open)}
      {future && amount('markedCost', future.markedCost)}
      <Divider spacingBottom={4} />
      {future && (
        <DetailRow
          label="tradingActivity.details.effectiveLeverage"
          value={`${factors.format(future.leverage)}x`}
        />
      )}
      {amount('initialMargin', position.margin)}
      {future && amount('maintenanceMargin', future.maintenanceMargin)}
      {future && amount('unrealizedFunding', future.unrealizedFunding)}
      {!!time && (
        <DetailRow
          label="tradingActivity.details.openTime"
          value={t('DATETIME_MED_WITH_SECONDS', { val: Number(time) * 1000 })}
        />
      )}
    </>
  )
}
