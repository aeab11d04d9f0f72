import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { autoEarnEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { earnListAllocations } from '@veltra/earn/actions'
import { useAutoEarnAssets } from '@veltra/earn/autoEarnQueries'
import { isEarnAllocationsLoadingSelector } from '@veltra/earn/strategies'
import { clearPortfolioAssetData } from '@veltra/portfolio/history/actions'
import { useFollowWalletTransfers } from '@veltra/portfolio/hooks/useFollowWalletTransfers'
import { fetchLedgerEntries } from '@veltra/portfolio/ledger/actions'
import { usePendingTransactions } from '../../hooks/usePendingTransactions'
import { useGetActivitySection } from '../../history/hooks/useGetActivitySection'
import { isLedgerLoadingSelector } from '../../history/hooks/useLedgerOf'
import { useOpenOrdersSection } from '../../margin/hooks/useOpenOrdersSection'
import { useOpenPositionsSection } from '../../margin/hooks/useOpenPositionsSection'

/** What the page of an asset lists, and what loads it again. */
export const useAssetPage = (assetId: string) => {
  const dispatch = useDispatch()
  const orders = useOpenOrdersSection(assetId)
  const positions = useOpenPositionsSection(assetId)
  useFollowWalletTransfers()
  const pending = usePendingTransactions(assetId)
  const isLedgerLoading = useSelector(isLedgerLoadingSelector)
  const activity = useGetActivitySection(assetId)
  const autoEarn = useAutoEarnAssets({
    enabled: useSelector(autoEarnEnabledSelector),
    notifyOnChangeProps: ['isFetching'],
  })
  const areAllocationsLoading = useSelector(isEarnAllocationsLoadingSelector)

  // The next visit starts with the chart's first time frame.
  useEffect(() => () => void dispatch(clearPortfolioAssetData(assetId)), [dispatch, assetId])

  return {
    sections: [orders.data.length > 0 && orders, positions.data.length > 0 && positions, pending, activity],
    areOrdersLoading: orders.isLoadingInitially,
    isRefreshing: orders.isLoading || areAllocationsLoading || isLedgerLoading || autoEarn.isFetching,
    refresh: () => {
      orders.fetch(true)
      dispatch(earnListAllocations())
      dispatch(fetchLedgerEntries({ isPullToRefresh: true, params: { asset: [assetId] } }))
      autoEarn.refetch()
    },
  }
}
