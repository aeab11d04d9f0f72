import { failUnsent } from '@veltra/api/csrf'
import type { activateDepositRequest } from '@veltra/api/operations/deposits'
import { SessionEnded } from '@veltra/framework/SessionEnded'

const ACTIVATION_TIMEOUT = 10_000

/** The method could not be activated, so the request for money was never sent. */
export class ActivationFailed extends Error {
  constructor(readonly reason: unknown) {
    super('The method could not be activated')
  }
}

/** Gives what activates a method before its first use. One request serves deposits and withdrawals. */
export const createActivation =
  (client: { activateDepositRequest: typeof activateDepositRequest }) =>
  async ({ asset, method }: { asset: string; method: string }) => {
    try {
      await client.activateDepositRequest({
        payload: { asset, method },
        options: { timeout: ACTIVATION_TIMEOUT },
      })
    } catch (reason) {
      return failUnsent(reason instanceof SessionEnded ? reason : new ActivationFailed(reason))
    }
  }
