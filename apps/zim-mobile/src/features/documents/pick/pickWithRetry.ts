import { recordError } from '@veltra/app-shared/recordError'
import { runInSession } from '@veltra/framework/session'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import { askForRetry } from '../upload/askForRetry'

/** Lets the user choose something until it works or they have enough. Nothing of it reaches who signs in meanwhile. */
export const pickWithRetry = async <Picked>(
  pick: () => Promise<Picked | undefined>,
): Promise<Picked | undefined> => {
  try {
    return await runInSession(pick)
  } catch (error) {
    if (error instanceof SessionEnded) return undefined
    recordError(error)
    return (await askForRetry()) ? pickWithRetry(pick) : undefined
  }
}
