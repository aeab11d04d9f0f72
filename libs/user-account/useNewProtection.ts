import { useStore } from 'react-redux'
import { readSettings } from '@veltra/api/operations/account'
import { delay } from '@veltra/app-shared/utils/time'
import type { RootState, Selector } from '@veltra/framework/state'
import { setAccountSettings } from './actions'

const PATIENCE_IN_MS = 10_000

/**
 * For a request that was refused for want of a second factor. The user may have switched it on elsewhere since the app has
 * read the account's settings: then it has to be asked for, and the request may go out again.
 *
 *   if (await isNewlyProtected(hasTradingTfaForOrderCreationSelector)) askForCode()
 */
export const useNewProtection = () => {
  const { dispatch, getState } = useStore<RootState>()
  const readAgain = async () => {
    const { data } = await readSettings()
    dispatch(setAccountSettings(data.result))
  }
  return async (isNeeded: Selector<boolean>) => {
    const wasNeeded = isNeeded(getState())
    // Without an answer the refusal stands as it is.
    await Promise.race([readAgain().catch(() => undefined), delay(PATIENCE_IN_MS)])
    return !wasNeeded && isNeeded(getState())
  }
}
