import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { ErrorState } from '@veltra/common-components/empty-states'
import { getListStatus } from '@veltra/common-components/list-state/getListStatus'
import { useConstCallback } from '@veltra/design/hooks'
import { earnListAllocations } from '@veltra/earn/actions'
import { mayHaveStakesSelector } from '@veltra/earn/availability'
import {
  earnAllocationsPendingByAssetSelector,
  earnAllocationsPendingSelector,
  portfolioBalanceEarnHasErrorSelector,
} from '@veltra/earn/selectors'
import { earnAllocationsHaveLoadedSelector, earnStrategiesSelector } from '@veltra/earn/strategies'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useSentUnderWay } from '@veltra/portfolio/hooks/useMoneyUnderWay'
import {
  transformEarnPendingAllocationToLedgerEntries,
  type LedgerEntry,
} from '@veltra/portfolio/ledger/entries'
import { BalanceLoadingRow } from '../components/rows/BalanceLoadingRow'
import { SectionSlice } from '../components/SectionSlice'
import { PendingTransactionRow } from '../history/components/PendingTransactionRow'
import { useOpenLedgerEntry } from '../history/hooks/useOpenLedgerEntry'
import { getEarnSource } from '../history/ledgerTypes'
import type { PortfolioSection } from '../sections'

/** What is about to earn, or no longer, below what is on its way to futures; of one asset, or of all. */
export const usePendingTransactions = (assetId?: string): PortfolioSection<LedgerEntry> | undefined => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const transfers = useSentUnderWay(assetId)
  const mayHaveStakes = useSelector(mayHaveStakesSelector)
  const hasError = useSelector(portfolioBalanceEarnHasErrorSelector)
  const areKnown = useSelector(earnAllocationsHaveLoadedSelector)
  const allocations = useSelector((state: RootState) =>
    assetId
      ? earnAllocationsPendingByAssetSelector(state, { assetName: assetId })
      : earnAllocationsPendingSelector(state),
  )
  const strategies = useSelector(earnStrategiesSelector)
  const openTransfer = useOpenLedgerEntry('Pending transaction pressed')
  const open = useConstCallback((entry: LedgerEntry) => {
    const { id, assetId: asset, strategyId = '' } = entry
    if (!strategyId) return openTransfer(entry)
    trackEvent('Pending transaction pressed', { assetId: asset, strategyId })
    navigate(Routes.TransactionItemDetail, { strategyId, id })
  })

  return useMemo(() => {
    const moving = (allocations ?? []).flatMap(allocation => {
      const source = getEarnSource(strategies?.find(({ id }) => id === allocation.strategy_id))
      return transformEarnPendingAllocationToLedgerEntries(allocation).map(entry => ({ ...entry, source }))
    })
    const entries = [...transfers, ...moving]
    const hasFailed = hasError && !areKnown
    // Other money may be on its way, so that nothing is said where this list has nothing to tell.
    if (entries.length === 0 && !(mayHaveStakes && hasFailed)) return undefined
    const footers = {
      content: null,
      loading: (
        <SectionSlice isLast>
          <BalanceLoadingRow isLast />
        </SectionSlice>
      ),
      failed: (
        <ErrorState.Container
          containerType="Bottom"
          spacingHorizontal={3}
          copy={t('Portfolio.errors.couldNotLoadPendingTransactions')}
          buttonCopy={t('Components.listState.retry')}
          onPress={() => dispatch(earnListAllocations())}
        />
      ),
      empty: null,
    }
    const status = getListStatus({
      data: areKnown ? entries : undefined,
      isError: hasFailed,
    })
    return {
      title: t('Portfolio.pendingTransactions'),
      data: entries,
      keyExtractor: ({ id }) => `portfolio-pending-transaction-${id}`,
      renderItem: ({ item, index }) => {
        // Until stakes are known, the footer tells what became of them.
        const isLast = areKnown && index === entries.length - 1
        return (
          <SectionSlice isLast={isLast}>
            <PendingTransactionRow transaction={item} onTransactionPress={open} isLast={isLast} />
          </SectionSlice>
        )
      },
      footer: footers[status],
    }
  }, [allocations, strategies, transfers, mayHaveStakes, areKnown, hasError, dispatch, open, t])
}
