import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { toCome } from '@veltra/framework/toCome'
import type { WithdrawalOrder } from './actions'
import type { WithdrawalOutcome } from './reducer'

interface Handlers {
  onSuccess: () => void
  /** Of "unknown", tell the user that the money may be on its way. */
  onError?: (outcome: Exclude<WithdrawalOutcome, { status: 'accepted' }>) => void
}

/** Gives what sends a withdrawal that the user has confirmed: once, and again only after it was refused. */
export const useWithdrawalAction: (
  handlers: Handlers,
) => (address: WithdrawalAddress, order: WithdrawalOrder, fee: string) => void = toCome(
  'Withdrawals that are sent',
  () => () => {},
)
