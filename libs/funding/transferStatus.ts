import type { DepositStatus, WithdrawalStatus } from '@veltra/api/operations/fundingRecords'
import type { WalletTransferStatus } from '@veltra/api/operations/wallets'

/** How users read where a transfer stands. */
export type TransferStatus =
  'Initiated' | 'Confirming' | 'Sending' | 'Success' | 'Failed' | 'Canceled' | 'Return' | 'OnHold'

/** Nothing happens any more after these. */
export const finishedStatus: readonly (TransferStatus | undefined)[] = [
  'Failed',
  'Canceled',
  'Success',
  'Return',
]

/** What the exchange says of money on any way, in words for users. */
export const COMMON_STATUSES = {
  Initial: 'Initiated',
  Initial2: 'Initiated',
  Initial3: 'Initiated',
  Partial: 'Initiated',
  Settled: 'Confirming',
  Settled2: 'Confirming',
  Settled3: 'Confirming',
  Settled4: 'Confirming',
  Success: 'Success',
  Failure: 'Failed',
} as const

const COMMON: Readonly<Record<string, TransferStatus | undefined>> = COMMON_STATUSES

type Arrival = Pick<DepositStatus, 'status' | 'status_details' | 'onhold'>

const normalizeArrival = (
  { status, status_details, onhold }: Arrival,
  whilePending: TransferStatus,
): TransferStatus | undefined => {
  if (status === 'Failure') return 'Failed'
  if (status_details === 'on-hold' || onhold) return 'OnHold'
  if (status_details === 'return') return 'Return'
  return status === 'Pending' ? whilePending : COMMON[status]
}

export const normalizeDepositTransferStatus = (deposit: Arrival) => normalizeArrival(deposit, 'Confirming')

export const normalizeWalletTransferStatus = (transfer: Omit<WalletTransferStatus, 'reference_id'>) =>
  normalizeArrival(transfer, transfer.direction === 'FuturesToSpot' ? 'Confirming' : 'Sending')

const PROPERTIES = [
  ['canceled', 'Canceled'],
  ['return', 'Return'],
  ['on-hold', 'OnHold'],
] as const

export const normalizeWithdrawalTransferStatus = ({
  status,
  status_properties,
}: Pick<WithdrawalStatus, 'status' | 'status_properties'>): TransferStatus | undefined => {
  const properties: readonly unknown[] = Array.isArray(status_properties) ? status_properties : []
  const special = PROPERTIES.find(([property]) => properties.includes(property))
  if (special) return special[1]
  return status === 'Pending' ? 'Sending' : COMMON[status]
}
