import { formatDistanceToNow, isFuture } from 'date-fns'
import { upperFirst } from 'es-toolkit/string'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { getDateFnsLocale } from '@veltra/app-shared/intl/getDateFnsLocale'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Stake } from '@veltra/design/icons/Stake'
import { Unstake } from '@veltra/design/icons/Unstake'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { earnAllocationByStrategyId } from '@veltra/earn/selectors'
import { earnStrategyByIdSelector } from '@veltra/earn/strategies'
import { isStrategyBonded } from '@veltra/earn/terms'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import {
  transformEarnPendingAllocationToLedgerEntries,
  type LedgerEntry,
} from '@veltra/portfolio/ledger/entries'
import { getActivityLabel, getEarnSource, getLedgerTypeLabel } from '../../history/ledgerTypes'
import { LeaveScreen } from '../components/LeaveScreen'

const Transaction = ({ entry, strategy }: { entry: LedgerEntry; strategy: EarnStrategy }) => {
  const { t } = useTranslation()
  const assetName = useSelector(AssetNameGetter)(strategy.asset)
  const { getFormattedValueAndCommonName } = useGetFormattedValueAndCommonName({
    assetId: strategy.asset,
    shouldPadDecimals: true,
  })
  const { unbondEnd } = entry
  const source = getEarnSource(strategy)
  const rows = [
    ['LedgerEntryDetail.amount', getFormattedValueAndCommonName(entry.amount)],
    ['transactionEntryDetail.term', t(isStrategyBonded(strategy) ? 'Staking.bonded' : 'Staking.flexible')],
    // The exchange may release it later than it has said.
    unbondEnd &&
      isFuture(unbondEnd) && [
        'transactionEntryDetail.timeRemaining',
        upperFirst(formatDistanceToNow(unbondEnd, { locale: getDateFnsLocale() })),
      ],
    unbondEnd && ['transactionEntryDetail.unstakingDate', t('DATETIME_MED_WITH_SECONDS', { val: unbondEnd })],
    ['LedgerEntryDetail.status', entry.status],
  ].filter(row => !!row)
  return (
    <BottomSheet>
      <Layout align="center" gap={3}>
        <CircleIcon icon={getLedgerTypeLabel(entry) === 'staking' ? Stake : Unstake} size="lg" />
        <Text type="body1">{assetName}</Text>
        <Text type="heading3" textAlign="center">
          {t(`LedgerEntryDetail.transactionType.${getActivityLabel({ ...entry, source })}`)}
        </Text>
      </Layout>
      <Layout spacingTop={9} gap={5}>
        {rows.map(([label, value]) => (
          <HorizontalInfoRow key={label} left={t(label ?? '')} right={value} />
        ))}
      </Layout>
    </BottomSheet>
  )
}

/** An amount on its way into a strategy or out of it. The panel leaves once the amount has arrived. */
export const TransactionItemDetail = () => {
  const { id, strategyId } = useParams<Routes.TransactionItemDetail>()
  const strategy = useParameterizedSelector(earnStrategyByIdSelector, { strategyId })
  const allocation = useParameterizedSelector(earnAllocationByStrategyId, { strategyId })
  const entry =
    allocation && transformEarnPendingAllocationToLedgerEntries(allocation).find(it => it.id === id)
  return entry && strategy ? <Transaction entry={entry} strategy={strategy} /> : <LeaveScreen />
}
