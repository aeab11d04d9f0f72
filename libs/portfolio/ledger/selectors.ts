import { createSelector } from 'reselect'
import { DepositsWithdrawalsEnabled } from '@veltra/app-shared/flags/featureSelectors'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState, Selector } from '@veltra/framework/state'
import { depositStatusesSelector } from '@veltra/funding/deposits/selectors'
import { withdrawalStatusesSelector } from '@veltra/funding/withdrawals/selectors'
import {
  finishedStatus,
  normalizeDepositTransferStatus,
  normalizeWithdrawalTransferStatus,
} from '@veltra/funding/transferStatus'
import {
  transformUnfinishedDepositToLedgerEntry,
  transformUnfinishedWithdrawalToLedgerEntry,
  type LedgerEntry,
} from './entries'
import type { LedgerFilters } from './actions'
import { isLedgerOf } from './reducer'
import { sortByTime } from './sortByTime'

/** The size of a page, and of each step in which more can be loaded. */
export const MAX_RESULTS_PER_PAGE = 50
/** Stands for every asset where something is kept by asset. */
export const ALL_ASSETS = '*'

export const ledgerEntriesSelector = ({ ledger }: RootState) => ledger.entries
export const ledgerEntriesLatestTimeSelector = ({ ledger }: RootState) => ledger.latestTime
export const ledgerEntriesOldestTimeSelector = ({ ledger }: RootState) => ledger.oldestTime
export const ledgerEntriesTotalSelector = ({ ledger }: RootState) => ledger.total
export const ledgerEntriesTypeFilterSelector = ({ ledger }: RootState) => ledger.typeFilter ?? 'all'
export const ledgerEntriesAssetFilterSelector = ({ ledger }: RootState) => ledger.assetsFilter
/** Whether the account has any entry; null until that is known. */
export const hasLedgersEntriesSelector = ({ ledger }: RootState) => ledger.hasEntries

export const hasMoreLedgerEntriesSelector = ({ ledger: { entries, isLastPageFull, total = 0 } }: RootState) =>
  !!isLastPageFull && Object.keys(entries).length < total

/** Whether the entries of these filters are held or on their way. */
export const isLedgerHeldSelector = ({ ledger }: RootState, filters: LedgerFilters) =>
  ledger.isAskedFor && isLedgerOf(ledger, filters)

interface OfAsset {
  /** The page of one asset doesn't count it as a filter. */
  assetId?: string
}

export const ledgerFilterCountSelector = (state: RootState, { assetId }: OfAsset = {}) => {
  const isTypeChosen = ledgerEntriesTypeFilterSelector(state) !== 'all'
  const areAssetsChosen = !assetId && !!ledgerEntriesAssetFilterSelector(state)?.length
  return Number(isTypeChosen) + Number(areAssetsChosen)
}
export const ledgerEntriesHasFiltersSelector = (state: RootState, params?: OfAsset) =>
  ledgerFilterCountSelector(state, params) > 0

/** Deposits and withdrawals that are still under way, newest first. */
export const unfinishedDepositAndWithdrawalEntriesSelector = createSelector(
  [DepositsWithdrawalsEnabled, depositStatusesSelector, withdrawalStatusesSelector],
  (isEnabled, deposits = EMPTY_ARRAY, withdrawals = EMPTY_ARRAY): readonly LedgerEntry[] => {
    if (!isEnabled) return EMPTY_ARRAY
    return sortByTime([
      ...deposits
        .filter(
          deposit => deposit.onhold || !finishedStatus.includes(normalizeDepositTransferStatus(deposit)),
        )
        .map(transformUnfinishedDepositToLedgerEntry),
      ...withdrawals
        .filter(withdrawal => !finishedStatus.includes(normalizeWithdrawalTransferStatus(withdrawal)))
        .map(transformUnfinishedWithdrawalToLedgerEntry),
    ])
  },
)

/** Money that has been sent, but isn't there yet. */
export const hasDepositUnderWaySelector: Selector<boolean> = state =>
  unfinishedDepositAndWithdrawalEntriesSelector(state).some(({ type }) => type === 'deposit')

const nameEnded = <Status extends { reference_id: string }>(
  statuses: readonly Status[] | undefined,
  normalize: (status: Status) => (typeof finishedStatus)[number],
) =>
  statuses
    ?.filter(status => finishedStatus.includes(normalize(status)))
    .map(({ reference_id }) => reference_id)
    .join()

/** The ids of the deposits that have ended; nothing until they have loaded. */
export const endedDepositsSelector = createSelector([depositStatusesSelector], deposits =>
  nameEnded(deposits, normalizeDepositTransferStatus),
)
export const endedWithdrawalsSelector = createSelector([withdrawalStatusesSelector], withdrawals =>
  nameEnded(withdrawals, normalizeWithdrawalTransferStatus),
)

interface OfReference {
  refId: string
}

export const refIdFromProps = (_state: RootState, { refId }: OfReference) => refId

export const singleLedgerEntryByRefIdSelector = createCachedSelector(
  ({ refId }: OfReference) => refId,
  ({ refId }) =>
    createSelector(
      [ledgerEntriesSelector],
      entries => Object.values(entries).find(({ ref_id }) => ref_id === refId) ?? null,
    ),
)
