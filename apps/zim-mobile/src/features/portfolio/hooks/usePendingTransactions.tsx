import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { EmptyState, ErrorState } from '@veltra/common-components/empty-states'
import { Container } from '@veltra/design/container'
import { useConstCallback } from '@veltra/design/hooks'
import { earnAllocationsPendingByAssetSelector, earnAllocationsPendingSelector } from '@veltra/earn/selectors'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { portfolioEarnPendingTransactionsHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import {
  transformEarnPendingAllocationToLedgerEntries,
  type LedgerEntry,
} from '@veltra/portfolio/ledger/entries'
import { SectionSlice } from '../components/SectionSlice'
import { PendingTransactionRow } from '../history/components/PendingTransactionRow'
import type { PortfolioSection } from '../sections'

/** What is about to earn, or no longer; of one asset, or of all. */
export const usePendingTransactions = (assetId?: string): PortfolioSection<LedgerEntry> => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const hasError = useSelector(portfolioEarnPendingTransactionsHasErrorSelector)
  const allocations = useSelector((state: RootState) =>
    assetId
      ? earnAllocationsPendingByAssetSelector(state, { assetName: assetId })
      : earnAllocationsPendingSelector(state),
  )
  const open = useConstCallback(({ id, assetId: asset, strategyId = '' }: LedgerEntry) => {
    trackEvent('Pending transaction pressed', { assetId: asset, strategyId })
    navigate(Routes.TransactionItemDetail, { strategyId, id })
  })

  return useMemo(() => {
    const entries = (allocations ?? []).flatMap(transformEarnPendingAllocationToLedgerEntries)
    const message = hasError ? (
      <ErrorState copy={t('Portfolio.errors.couldNotLoadPendingTransactions')} />
    ) : (
      <EmptyState copy={t('Portfolio.noPendingTransactions')} spacingVertical={5} />
    )
    return {
      title: t('Portfolio.pendingTransactions'),
      data: entries,
      keyExtractor: ({ id }) => `portfolio-pending-transaction-${id}`,
      renderItem: ({ item, index }) => {
        const isLast = !hasError && index === entries.length - 1
        return (
          <SectionSlice isLast={isLast}>
            <PendingTransactionRow transaction={item} onTransactionPress={open} isLast={isLast} />
          </SectionSlice>
        )
      },
      footer: (hasError || entries.length === 0) && (
        <Container.Bottom paddingSize="md" spacingHorizontal={3}>
          {message}
        </Container.Bottom>
      ),
    }
  }, [allocations, hasError, open, t])
}
