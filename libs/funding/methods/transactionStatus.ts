import type { DepositStatus, WithdrawalStatus } from '@veltra/api/operations/fundingRecords'
import { FundingMode } from '../fundingMode'
import { COMMON_STATUSES } from '../transferStatus'
import { readDecimal, ZERO } from './decimals'
import { legacyToModernAsset } from './methodRecord'

/** How users read where a transfer stands. Unlike the history, this tells money on its way back from money that is back. */
const TONES = {
  Failed: 'negative',
  Confirming: 'neutral',
  Sending: 'neutral',
  Initiated: 'neutral',
  OnHold: 'neutral',
  Canceled: 'negative',
  Success: 'positive',
  Unbonding: 'neutral',
  Returned: 'neutral',
  Returning: 'neutral',
} as const
type NormalizedStatus = keyof typeof TONES

const COMMON: Readonly<Record<string, NormalizedStatus | undefined>> = {
  ...COMMON_STATUSES,
  Initiated: 'Initiated',
  OnHold: 'Initiated',
}

const normalizeReturn = (status: string) => (status === 'Success' ? 'Returned' : 'Returning')

const normalizeWithdrawal = ({
  status,
  status_properties,
}: Pick<WithdrawalStatus, 'status' | 'status_properties'>): NormalizedStatus | undefined => {
  const properties: readonly unknown[] = Array.isArray(status_properties) ? status_properties : []
  if (properties.includes('canceled')) return 'Canceled'
  if (properties.includes('return')) return normalizeReturn(status)
  if (properties.includes('on-hold')) return 'OnHold'
  return status === 'Pending' ? 'Sending' : COMMON[status]
}

type Arrival = Pick<DepositStatus, 'status' | 'status_details' | 'onhold' | 'returned'>

const normalizeDeposit = (arrival: Arrival): NormalizedStatus | undefined => {
  const { status, status_details, onhold, returned } = arrival
  if (status === 'Failure') return 'Failed'
  if (status_details === 'on-hold' || onhold) return 'OnHold'
  if (status_details === 'return' || returned) return normalizeReturn(status)
  return status === 'Pending' ? 'Confirming' : COMMON[status]
}

type Transfer = Omit<DepositStatus, 'created_time' | 'status_details'>

const describe = (mode: FundingMode, transfer: Transfer, time: unknown, status?: NormalizedStatus) => {
  const { network_info, transaction_id } = transfer
  const explorer = network_info?.explorer
  return {
    mode,
    asset: legacyToModernAsset(transfer.asset),
    amount: readDecimal(transfer.amount) ?? ZERO,
    fee: readDecimal(transfer.fee) ?? ZERO,
    methodName: transfer.method,
    time: new Date((Number(time) || 0) * 1000),
    refId: transfer.reference_id,
    transactionId: transaction_id,
    statusNormalized: status,
    statusTone: status ? TONES[status] : 'neutral',
    networkName: network_info?.network,
    /** Where the coins can be followed. */
    explorerUrl: explorer && transaction_id ? explorer + transaction_id : undefined,
  } as const
}

/** Where a deposit or a withdrawal stands, as screens show it. */
export type FundingSDKTransactionStatus = ReturnType<typeof describe>

export const readDepositStatus = (deposit: DepositStatus): FundingSDKTransactionStatus =>
  describe(FundingMode.Deposit, deposit, deposit.created_time, normalizeDeposit(deposit))

export const readWithdrawalStatus = (withdrawal: WithdrawalStatus): FundingSDKTransactionStatus =>
  describe(FundingMode.Withdraw, withdrawal, withdrawal.request_time, normalizeWithdrawal(withdrawal))
