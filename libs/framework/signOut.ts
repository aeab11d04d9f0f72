import { createAction } from './createAction'

/** What the session is worth when the user is signed out. */
export const CurrentSessionState = {
  /** It works, so the exchange has to end it. */
  Valid: 'Valid',
  /** The exchange refuses it, so it has to go from this device at once. */
  Invalid: 'Invalid',
  /** Nobody was signed in. */
  Absent: 'Absent',
} as const
export type CurrentSessionState = keyof typeof CurrentSessionState

export const signOut = createAction('AUTH/SIGN_OUT', (currentSessionState: CurrentSessionState) => ({
  currentSessionState,
}))
