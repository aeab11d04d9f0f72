import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { DepositsWithdrawalsEnabled } from '@veltra/app-shared/flags/featureSelectors'
import { isStakingAsset } from '@veltra/api/assetNames'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { loadDepositStatuses } from '@veltra/funding/deposits/actions'
import { depositStatusesSelector } from '@veltra/funding/deposits/selectors'
import { loadWithdrawalStatuses } from '@veltra/funding/withdrawals/actions'
import { withdrawalStatusesSelector } from '@veltra/funding/withdrawals/selectors'
import { fetchLedgerEntries } from '@veltra/portfolio/ledger/actions'
import {
  transformUnfinishedDepositToLedgerEntry,
  transformUnfinishedWithdrawalToLedgerEntry,
  type LedgerEntry,
} from '@veltra/portfolio/ledger/entries'
import { bookedEntryGetter, sentTransfersSelector } from '@veltra/portfolio/ledger/lastActivities'
import { ledgerEntriesSelector } from '@veltra/portfolio/ledger/selectors'

const loadingSelectors = [fetchLedgerEntries, loadDepositStatuses, loadWithdrawalStatuses].map(load =>
  createLoadingSelector(load),
)
const isLoadingSelector = (state: RootState) => loadingSelectors.some(isLoading => isLoading(state))

/** What is under way goes by the reference of its transfer, and what is booked by the id of its entry. */
export const useLedgerEntry = ({ assetId, ledgerId }: { assetId: string; ledgerId: string }) => {
  const isFunding = useSelector(
    (state: RootState) => isAuthenticatedSelector(state) && DepositsWithdrawalsEnabled(state),
  )
  const deposits = useSelector(depositStatusesSelector)
  const withdrawals = useSelector(withdrawalStatusesSelector)
  const records = useSelector(ledgerEntriesSelector)
  const getBooked = useSelector(bookedEntryGetter)
  const sent = useSelector(sentTransfersSelector)
  const isLoading = useSelector(isLoadingSelector)

  const entry = useMemo((): LedgerEntry | undefined => {
    if (isFunding && !isStakingAsset(assetId)) {
      const isMeant = ({ reference_id }: { reference_id: string }) => reference_id === ledgerId
      const deposit = deposits?.find(isMeant)
      if (deposit) return transformUnfinishedDepositToLedgerEntry(deposit)
      const withdrawal = withdrawals?.find(isMeant)
      if (withdrawal) return transformUnfinishedWithdrawalToLedgerEntry(withdrawal)
    }
    const record = records[ledgerId] ?? Object.values(records).find(({ ref_id }) => ref_id === ledgerId)
    return record ? getBooked(record, ledgerId) : sent.find(({ id }) => id === ledgerId)
  }, [isFunding, assetId, ledgerId, deposits, withdrawals, records, getBooked, sent])

  return { entry, isLoading }
}
