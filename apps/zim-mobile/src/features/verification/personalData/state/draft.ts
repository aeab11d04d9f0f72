import { createAction } from '@veltra/framework/createAction'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import type { RootState } from '@veltra/framework/state'
import {
  cancelVerification,
  verificationTier2Complete,
  verificationTier2ExpressFailed,
} from '@veltra/onboarding/state/verificationActions'

/** What stands in the fields, so that who goes back and comes again finds it there. Never log, store or report it. */
export interface Draft {
  /** Whose dialling code the phone number has. */
  readonly phoneCountry?: string
  readonly phoneNumber?: string
  readonly firstName?: string
  readonly lastName?: string
  readonly dateOfBirth?: Date
  readonly ssn?: string
  readonly street?: string
  readonly secondLine?: string
  readonly city?: string
  readonly postCode?: string
  /** Of an address that was found, where the exchange has no id for its region. */
  readonly foundRegion?: { readonly country: string; readonly name: string }
}

declare module '@veltra/framework/state' {
  interface RootState {
    verificationDraft: Draft
  }
}

export const keepDraft = createAction('VERIFICATION_DRAFT/KEEP', (changes: Draft) => changes)

const INITIAL_STATE: Draft = Object.freeze({})

export const verificationDraftReducer = createReducer(INITIAL_STATE, on => [
  on(keepDraft, storePayload),
  on(cancelVerification, () => INITIAL_STATE),
  // The last digits weren't enough: now the whole number is asked for.
  on(verificationTier2ExpressFailed, ({ ssn: _digits, ...rest }) => rest),
  on(verificationTier2Complete, () => INITIAL_STATE),
])

export const draftSelector = ({ verificationDraft }: RootState) => verificationDraft
