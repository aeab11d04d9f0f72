import type { DepositStatus, WithdrawalStatus } from '@veltra/api/operations/fundingRecords'
import type { EarnAllocation } from '@veltra/api/operations/earnRecords'
import type { LedgerRecord } from '@veltra/api/operations/tradingRecords'
import {
  TRANSACTION_SUBTYPE_SPOT_TO_STAKING,
  TRANSACTION_SUBTYPE_STAKING_TO_SPOT,
} from '@veltra/api/ledgerSubtypes'
import {
  normalizeDepositTransferStatus,
  normalizeWithdrawalTransferStatus,
  type TransferStatus,
} from '@veltra/funding/transferStatus'

export type AllocationStatus = 'Pending' | 'Bonding' | 'Unbonding'

/** One line of the account's activity, whether it is booked or still under way. */
export interface LedgerEntry {
  readonly id: string
  /** The deposit, withdrawal or trade behind it. */
  readonly refId?: string
  readonly strategyId?: string
  readonly time?: Date
  readonly type: string
  readonly subtype: string
  readonly assetId: string
  /** Below zero for what has left the account. */
  readonly amount: number
  readonly fee: number
  /** −1 while nothing is booked. */
  readonly balance: number
  readonly category?: string
  readonly walletId?: string
  readonly walletType?: string
  readonly source?: string
  readonly status?: TransferStatus | AllocationStatus | null
  readonly method?: string | null
  readonly isOnhold?: boolean
  readonly bondStart?: Date | null
  readonly bondEnd?: Date | null
  readonly unbondStart?: Date | null
  readonly unbondEnd?: Date | null
}

export const NOT_BOOKED = -1

const toDate = (unixSeconds?: number | string) =>
  unixSeconds === undefined ? undefined : new Date(Number(unixSeconds) * 1000)

export const formatLedgerEntry = (
  record: LedgerRecord,
  id: string,
  extra?: Partial<LedgerEntry>,
): LedgerEntry => ({
  id,
  refId: record.ref_id,
  time: toDate(record.time),
  type: record.type,
  subtype: record.subtype ?? '',
  assetId: record.asset,
  amount: Number(record.amount),
  fee: Number(record.fee || 0),
  balance: Number(record.balance),
  category: record.category ?? '',
  walletId: record.wallet?.id ?? '',
  walletType: record.wallet?.type ?? '',
  source: record.source,
  ...extra,
})

export const transformUnfinishedDepositToLedgerEntry = (deposit: DepositStatus): LedgerEntry => ({
  id: deposit.reference_id,
  refId: deposit.reference_id,
  time: toDate(deposit.created_time),
  type: 'deposit',
  subtype: '',
  assetId: deposit.asset ?? '',
  amount: Number(deposit.amount),
  fee: Number(deposit.fee || 0),
  balance: NOT_BOOKED,
  status: normalizeDepositTransferStatus(deposit),
  method: deposit.method,
  isOnhold: !!deposit.onhold && deposit.status !== 'Failure',
})

export const transformUnfinishedWithdrawalToLedgerEntry = (withdrawal: WithdrawalStatus): LedgerEntry => ({
  id: withdrawal.reference_id,
  refId: withdrawal.reference_id,
  time: toDate(withdrawal.request_time),
  type: 'withdrawal',
  subtype: '',
  assetId: withdrawal.asset,
  amount: -Number(withdrawal.amount),
  fee: Number(withdrawal.fee || 0),
  balance: NOT_BOOKED,
  status: normalizeWithdrawalTransferStatus(withdrawal),
  method: withdrawal.method,
})

const toArrival = (expires?: string) => (expires ? new Date(expires) : null)

/** What is on its way into a strategy or out of it. */
export const transformEarnPendingAllocationToLedgerEntries = ({
  strategy_id,
  native_asset,
  amount_allocated: { pending, bonding, unbonding },
}: Pick<EarnAllocation, 'strategy_id' | 'native_asset'> & {
  amount_allocated: Partial<EarnAllocation['amount_allocated']>
}): LedgerEntry[] => {
  const common = {
    strategyId: strategy_id,
    type: 'earn',
    subtype: TRANSACTION_SUBTYPE_SPOT_TO_STAKING,
    assetId: native_asset,
    fee: 0,
    balance: 0,
    bondStart: null,
    bondEnd: null,
    unbondStart: null,
    unbondEnd: null,
  }
  if (pending) {
    return [{ ...common, id: `pending-${strategy_id}`, amount: Number(pending.native), status: 'Pending' }]
  }
  return [
    ...(bonding?.allocations ?? []).map(({ native, expires }, index): LedgerEntry => ({
      ...common,
      id: `bonding-${strategy_id}-${index}`,
      amount: Number(native),
      status: 'Bonding',
      bondEnd: toArrival(expires),
    })),
    ...(unbonding?.allocations ?? []).map(({ native, expires }, index): LedgerEntry => ({
      ...common,
      id: `unbonding-${strategy_id}-${index}`,
      subtype: TRANSACTION_SUBTYPE_STAKING_TO_SPOT,
      amount: Number(native),
      status: 'Unbonding',
      unbondEnd: toArrival(expires),
    })),
  ]
}
