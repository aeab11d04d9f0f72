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

const readStatus = (status: string) => (status === 'Pending' || status in COMMON ? status : undefined)

type Transfer = DepositStatus | WithdrawalStatus

interface Progress {
  /** As the exchange names it; absent where the app doesn't know that name. */
  status?: string
  statusNormalized?: NormalizedStatus
  /** What else the exchange says of it. */
  statusProperties: unknown
}

const describe = (mode: FundingMode, transfer: Transfer, time: unknown, progress: Progress) => {
  const { network_info, transaction_id } = transfer
  const explorer = network_info?.explorer
  const asset = legacyToModernAsset(transfer.asset)
  return {
    ...progress,
    mode,
    asset,
    amount: readDecimal(transfer.amount) ?? ZERO,
    fee: readDecimal(transfer.fee) ?? ZERO,
    feeAsset: asset,
    description: transfer.info,
    methodName: transfer.method,
    time: new Date((Number(time) || 0) * 1000),
    refId: transfer.reference_id,
    transactionId: transaction_id,
    statusTone: progress.statusNormalized ? TONES[progress.statusNormalized] : 'neutral',
    networkName: network_info?.network,
    /** Where the coins can be followed. */
    explorerUrl: explorer && transaction_id ? explorer + transaction_id : undefined,
    /** As the exchange has sent it. */
    model: transfer,
  } as const
}

/** Where a deposit or a withdrawal stands, as screens show it. */
export type FundingSDKTransactionStatus = ReturnType<typeof describe>

export const readDepositStatus = (deposit: DepositStatus): FundingSDKTransactionStatus => {
  const { status, onhold, created_time } = deposit
  const isHeld = onhold === true && status !== 'Failure' && status !== 'Success'
  return describe(FundingMode.Deposit, deposit, created_time, {
    status: isHeld ? 'OnHold' : readStatus(status),
    statusNormalized: normalizeDeposit(deposit),
    statusProperties: deposit.status_details,
  })
}

export const readWithdrawalStatus = (withdrawal: WithdrawalStatus): FundingSDKTransactionStatus =>
  describe(FundingMode.Withdraw, withdrawal, withdrawal.request_time, {
    status: readStatus(withdrawal.status),
    statusNormalized: normalizeWithdrawal(withdrawal),
    statusProperties: withdrawal.status_properties,
  })
