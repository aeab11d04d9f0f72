import { STORAGE_KEY_PUSH_TOKEN_HOLDER } from '@veltra/app-shared/storageKeys'
import { syncStorageService } from '@veltra/framework/storage'
import type { PushMessages } from '@veltra/platform/pushMessages'

/**
 * The exchange goes on sending a user's notices to a token for as long as there is one. So a token ends with its user,
 * and until it could be deleted, as without a connection, nobody else gets one.
 */
export const createTokenKeeper = (pushes: Pick<PushMessages, 'getToken' | 'deleteToken'>) => {
  let turn: Promise<unknown> = Promise.resolve()
  /** A token that is asked for while another is deleted could be the deleted one. */
  const inTurn = <Result>(work: () => Promise<Result>) => {
    const next = turn.then(work)
    turn = next.catch(() => undefined)
    return next
  }

  const endForOthers = async (user: string | null) => {
    const holder = syncStorageService.getString(STORAGE_KEY_PUSH_TOKEN_HOLDER)
    if (!holder || holder === user) return
    await pushes.deleteToken()
    syncStorageService.delete(STORAGE_KEY_PUSH_TOKEN_HOLDER)
  }

  return {
    /** Deletes the token unless it is this user's. */
    endForOthers: (user: string | null) => inTurn(() => endForOthers(user)),
    getToken: (user: string) =>
      inTurn(async () => {
        await endForOthers(user)
        syncStorageService.set(STORAGE_KEY_PUSH_TOKEN_HOLDER, user)
        return pushes.getToken()
      }),
  }
}
