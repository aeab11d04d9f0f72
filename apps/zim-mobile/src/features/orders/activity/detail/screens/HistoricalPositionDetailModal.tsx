import { useTranslation } from 'react-i18next'
import { signGain } from '@veltra/app-shared/formatting/signGain'
import { Divider } from '@veltra/design/divider'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { ClosedPosition } from '@veltra/margin/history/closedPosition'
import { singlePositionSelector } from '@veltra/margin/history/selectors'
import { calculatePnl } from '@veltra/margin/positions/openPosition'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { DetailRow } from '@veltra/orders/details/DetailRow'
import { TransactionScreen } from '@veltra/orders/details/TransactionScreen'
import { useOrderFormats } from '@veltra/orders/details/useOrderFormats'
import { useLastSeen } from '@veltra/orders/hooks/useLastSeen'
import { TransactionDetailSummary } from '@veltra/orders/rows/TransactionDetailSummary'
import { TruncateCopyText } from '@veltra/orders/rows/TruncateCopyText'

const getLeverage = ({ leverage }: ClosedPosition) => {
  const factor = Math.round(Number.parseFloat(String(leverage)))
  return factor ? `${factor}x` : '-'
}

const Position = ({ position }: { position: ClosedPosition }) => {
  const { t } = useTranslation()
  const { base, quote, type, close } = position
  const isLong = type === 'buy'
  const { baseName, quoteName, formatBase } = useOrderFormats({ base, quote })
  const money = useParameterizedSelector(AssetFormatter, {
    assetId: quote,
    decimalPrecision: 'display_decimals',
  })
  const net = close?.net || 0

  return (
    <TransactionScreen
      base={base}
      quote={quote}
      summary={
        <TransactionDetailSummary
          base={base}
          quote={quote}
          price={Number(position.price)}
          side={type}
          size={formatBase(position.volume)}
          orderTitle={t(`Trades.Positions.side-${isLong ? 'buy' : 'sell'}`)}
          isTraded
        />
      }
    >
      <DetailRow
        label="tradingActivity.details.profitAndLoss"
        value={`${signGain(money.format(net))} ${quoteName} (${calculatePnl(close?.net, close?.cost)})`}
        tone={Number(net) < 0 ? 'negative' : 'positive'}
      />
      <DetailRow label="tradingActivity.details.status" value={t('Trades.Positions.DetailsTable.closed')} />
      <DetailRow label="tradingActivity.details.pair" value={position.pair} />
      <DetailRow
        label="tradingActivity.details.side"
        value={t(`Trades.Positions.${isLong ? 'long' : 'short'}`)}
      />
      <Divider spacingBottom={4} />
      <DetailRow label="tradingActivity.details.quantity" value={formatBase(close?.volume)} unit={baseName} />
      <DetailRow
        label="Trades.Positions.DetailsTable.initial-cost"
        value={money.format(position.cost || 0)}
        unit={quoteName}
      />
      {!!close?.cost && (
        <DetailRow
          label="Trades.Positions.DetailsTable.closing-cost"
          value={money.format(close.cost)}
          unit={quoteName}
        />
      )}
      <DetailRow
        label="Trades.Positions.DetailsTable.margin-cost"
        value={money.format(position.margin || 0)}
        unit={quoteName}
      />
      <DetailRow
        label="tradingActivity.details.totalCost"
        value={money.format(close?.cost || 0)}
        unit={quoteName}
      />
      <DetailRow label="tradingActivity.details.leverage" value={getLeverage(position)} />
      <Divider spacingBottom={4} />
      <DetailRow
        label="tradingActivity.details.fee"
        value={money.format(position.fee || 0)}
        unit={quoteName}
      />
      <DetailRow
        label="tradingActivity.details.closeTime"
        value={t('DATETIME_MED_WITH_SECONDS', { val: Number(position.time) * 1000 })}
      />
      <DetailRow
        label="Trades.Positions.DetailsTable.position-id"
        value={<TruncateCopyText value={position.transaction_id} />}
      />
    </TransactionScreen>
  )
}

/** A closed margin position. */
export const HistoricalPositionDetailModal = () => {
  const { positionId } = useParams<Routes.HistoricalPositionDetailModal>()
  // Newer ones may push it out of the part of the history that is loaded.
  const position = useLastSeen(useParameterizedSelector(singlePositionSelector, { positionId }))
  return position ? <Position position={position} /> : <TransactionScreen>{null}</TransactionScreen>
}
