import { keyBy } from 'es-toolkit/array'
import { createSelector } from 'reselect'
import { underlyingAsset } from '@veltra/api/assetNames'
import type { DepositStatus, WithdrawalStatus } from '@veltra/api/operations/fundingRecords'
import type { LedgerRecord } from '@veltra/api/operations/tradingRecords'
import type { WalletTransferStatus } from '@veltra/api/operations/wallets'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { minutes } from '@veltra/app-shared/utils/time'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState, Selector } from '@veltra/framework/state'
import { depositStatusesSelector } from '@veltra/funding/deposits/selectors'
import { withdrawalStatusesSelector } from '@veltra/funding/withdrawals/selectors'
import {
  normalizeDepositTransferStatus,
  normalizeWalletTransferStatus,
  normalizeWithdrawalTransferStatus,
} from '@veltra/funding/transferStatus'
import { allBalancesWithHistorySelector, transferStatusesSelector } from '../balances/selectors'
import { formatLedgerEntry, NOT_BOOKED, type LedgerEntry } from './entries'
import {
  ALL_ASSETS,
  ledgerEntriesHasFiltersSelector,
  ledgerEntriesSelector,
  unfinishedDepositAndWithdrawalEntriesSelector,
} from './selectors'
import { sortByTime } from './sortByTime'
import { mayBeUnbooked } from './transfersUnderWay'

type ByReference<Status> = Readonly<Record<string, Status | undefined>>

const createByReferenceSelector = <Status extends { reference_id: string }>(
  statusesSelector: Selector<readonly Status[] | undefined>,
) =>
  createSelector([statusesSelector], (statuses): ByReference<Status> =>
    keyBy(statuses ?? EMPTY_ARRAY, ({ reference_id }) => reference_id),
  )

const depositsSelector = createByReferenceSelector(depositStatusesSelector)
const withdrawalsSelector = createByReferenceSelector(withdrawalStatusesSelector)
const sentSelector = ({ balances }: RootState) => balances.sentTransfers
const transfersSelector = createByReferenceSelector(
  createSelector(
    [state => transferStatusesSelector(state, { wallet: 'futures' }), sentSelector],
    (statuses = EMPTY_ARRAY, sent): readonly WalletTransferStatus[] => [
      ...statuses,
      // The list says so later.
      ...sent
        .filter(({ hasArrived }) => hasArrived)
        .map(({ record }) => ({ reference_id: record.ref_id, status: 'Success' })),
    ],
  ),
)

interface Movements {
  deposits: ByReference<DepositStatus>
  withdrawals: ByReference<WithdrawalStatus>
  transfers: ByReference<WalletTransferStatus>
}

/** How the money behind a booked entry moved. */
const findMovement = (
  { type, ref_id }: LedgerRecord,
  { deposits, withdrawals, transfers }: Movements,
): Pick<LedgerEntry, 'status' | 'method'> => {
  const withdrawal = type === 'withdrawal' ? withdrawals[ref_id] : undefined
  if (withdrawal) return { status: normalizeWithdrawalTransferStatus(withdrawal), method: withdrawal.method }
  const deposit = type === 'deposit' ? deposits[ref_id] : undefined
  if (deposit) return { status: normalizeDepositTransferStatus(deposit), method: deposit.method }
  const transfer = type === 'transfer' ? transfers[ref_id] : undefined
  return { status: transfer ? normalizeWalletTransferStatus(transfer) : null, method: null }
}

/** Gives a booked entry with what became of its money. */
export const bookedEntryGetter = createSelector(
  [depositsSelector, withdrawalsSelector, transfersSelector],
  (deposits, withdrawals, transfers) => (record: LedgerRecord, id: string) =>
    formatLedgerEntry(record, id, findMovement(record, { deposits, withdrawals, transfers })),
)

/** What was sent to the futures wallet. The history shows it some seconds later. */
export const sentTransfersSelector = createSelector(
  [sentSelector, bookedEntryGetter],
  (sent, getBooked): readonly LedgerEntry[] =>
    sent
      .map(({ record }) => ({ ...getBooked(record, record.id), balance: NOT_BOOKED }))
      .filter(mayBeUnbooked),
)

/** The same without what the balances still hold: they, too, tell of it later. */
export const leftTransfersSelector = createSelector(
  [sentTransfersSelector, sentSelector, allBalancesWithHistorySelector],
  (entries, sent, balances) => {
    const held = sent
      .filter(({ record, balanceBefore }) => Number(balances[record.asset]?.balance ?? 0) === balanceBefore)
      .map(({ record }) => record.id)
    return held.length === 0 ? entries : entries.filter(({ id }) => !held.includes(id))
  },
)

/** A withdrawal that brings money back. */
const markReturn = (entry: LedgerEntry): LedgerEntry =>
  entry.type === 'withdrawal' && entry.amount > 0 ? { ...entry, status: 'Return' } : entry

/** How much later one entry is than the other, which is for the same amount; nothing when it isn't. */
const getDelay = (earlier: LedgerEntry, later: LedgerEntry) =>
  earlier.assetId === later.assetId && earlier.amount === later.amount && earlier.time && later.time
    ? later.time.getTime() - earlier.time.getTime()
    : Infinity

/**
 * What was begun is listed again once it goes on, and once it is booked. What has a booking of its own is no repetition,
 * however often the same amount moves.
 */
const dropRepeated = (
  unfinished: readonly LedgerEntry[],
  booked: readonly LedgerEntry[],
  hasBooking: (entry: LedgerEntry) => boolean,
) => {
  const confirming = unfinished.filter(({ status }) => status === 'Confirming')
  const isRepeated = (entry: LedgerEntry) =>
    booked.some(other => getDelay(other, entry) < minutes(120)) ||
    confirming.some(other => getDelay(entry, other) < minutes(30))
  return unfinished
    .map(markReturn)
    .filter(entry => entry.status !== 'Initiated' || hasBooking(entry) || !isRepeated(entry))
}

interface OfAsset {
  /** Limits what is under way. The booked entries are those that have been asked for. */
  assetId?: string
}

/** What is under way, then what is booked, each newest first. Filters hide what is under way. */
export const lastActivitiesSelector = createCachedSelector(
  ({ assetId }: OfAsset) => `lastActivitiesSelector-${assetId ?? ALL_ASSETS}`,
  ({ assetId }) =>
    createSelector(
      [
        ledgerEntriesSelector,
        unfinishedDepositAndWithdrawalEntriesSelector,
        bookedEntryGetter,
        sentTransfersSelector,
        state => ledgerEntriesHasFiltersSelector(state, { assetId }),
      ],
      (records, unfinished, getBooked, sent, isFiltered): readonly LedgerEntry[] => {
        const underWay = new Set(isFiltered ? [] : unfinished.map(({ refId }) => refId))
        const booked = sortByTime(
          Object.entries(records)
            .filter(([, { ref_id }]) => !underWay.has(ref_id))
            .map(([id, record]) => getBooked(record, id)),
        )
        if (isFiltered) return booked
        const bookings = new Set(Object.values(records).map(({ ref_id }) => ref_id))
        const isBooked = ({ refId = '' }: LedgerEntry) => bookings.has(refId)
        const isOfAsset = (entry: LedgerEntry) => !assetId || underlyingAsset(entry.assetId) === assetId
        const shown = dropRepeated(unfinished, booked, isBooked).filter(isOfAsset)
        const unbooked = sent.filter(entry => !isBooked(entry) && isOfAsset(entry))
        const rest = unbooked.length > 0 ? sortByTime([...unbooked, ...booked]) : booked
        return shown.length + rest.length === 0 ? EMPTY_ARRAY : [...sortByTime(shown), ...rest]
      },
    ),
)
