import { createReducer, storePayload } from '@veltra/framework/createReducer'
import { signOut } from '@veltra/framework/signOut'
import { openZendesk, openZendeskSettled, setZendeskError, setZendeskJWT } from './actions'

interface InAppSupportState {
  /** Tells the support desk who the user is. */
  readonly jwt?: string
  /** Why the chat can't be used at the moment. */
  readonly error?: string
  /** The user waits for the chat. */
  readonly isOpening: boolean
}

declare module '@veltra/framework/state' {
  interface RootState {
    inAppSupport: InAppSupportState
  }
}

const INITIAL_STATE: InAppSupportState = Object.freeze({ isOpening: false })

export const inAppSupportReducer = createReducer<InAppSupportState>(INITIAL_STATE, on => [
  on(openZendesk, state => ({ ...state, isOpening: true, error: undefined })),
  on(openZendeskSettled, state => ({ ...state, isOpening: false })),
  on(setZendeskJWT, storePayload),
  on(setZendeskError, storePayload),
  // A chat that opened now would open for the next user.
  on(signOut, () => INITIAL_STATE),
])
