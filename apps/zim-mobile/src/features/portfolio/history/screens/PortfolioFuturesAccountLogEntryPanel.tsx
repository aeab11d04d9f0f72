import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { parseFuturesSymbol } from '@veltra/market-data/parseSymbol'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { TruncateCopyText } from '@veltra/orders/rows/TruncateCopyText'
import { InfoRow } from '../components/InfoRow'
import { PortfolioHistoryFuturesIcon } from '../components/PortfolioHistoryFuturesIcon'
import { useAccountLogEntry } from '../hooks/useAccountLogEntry'

const TEXTS = 'Portfolio.FuturesAccountLogEntry'

/** All that the log of the futures wallet tells of one entry. */
export const PortfolioFuturesAccountLogEntryPanel = () => {
  const { t } = useTranslation()
  const entry = useParams<Routes.FuturesLedgerEntryDetail>()
  const { asset, contract, info, realized_funding, realized_pnl, fee, new_balance, execution, booking_uid } =
    entry
  const { kind, base, quote, isInstrumentAsset, marketDescription, name, amount, getFormattedValue } =
    useAccountLogEntry(entry)
  const market = parseFuturesSymbol(contract?.toUpperCase() ?? '')

  const amounts = {
    amount,
    realizedFunding: realized_funding,
    realizedPnL: realized_pnl,
    fee,
    balance: new_balance ?? 0,
  }
  return (
    <BottomSheet>
      <Layout align="center" gap={4} spacingBottom={5}>
        <PortfolioHistoryFuturesIcon {...{ asset, base, quote, info, isInstrumentAsset }} />
        <Text type="heading5" textAlign="center" accessibilityRole="header">
          {[name, marketDescription, kind].filter(Boolean).join(' ')}
        </Text>
      </Layout>
      <Layout gap={4}>
        {Object.entries(amounts).map(
          ([key, value]) =>
            typeof value === 'number' && (
              <InfoRow key={key} label={`${TEXTS}.${key}`} value={getFormattedValue(value)} unit={name} />
            ),
        )}
        <InfoRow label={`${TEXTS}.asset`} value={name} unit={marketDescription} />
        {market && (
          <InfoRow
            label="tradingActivity.details.pair"
            value={getCommonAssetName(market.pair.split('/')[0])}
            unit={market.marketDescription}
          />
        )}
        <InfoRow label={`${TEXTS}.date`} value={t('DATETIME_MED', { val: Date.parse(entry.date) })} />
        {execution && <InfoRow label={`${TEXTS}.tradeId`} value={<TruncateCopyText value={execution} />} />}
        {booking_uid && (
          <InfoRow label={`${TEXTS}.ledgerId`} value={<TruncateCopyText value={booking_uid} />} />
        )}
      </Layout>
    </BottomSheet>
  )
}
