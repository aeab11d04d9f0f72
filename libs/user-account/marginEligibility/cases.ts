/*
 * Keeps in the account's state how the declaration and the Canadian certification stand. Each case
 * hands its changes to declare or certify, which copy the state and one nested object and leave
 * the other one as it is.
 */
import type { ApiFailure } from '@veltra/api/errorCodes/parseApiError'
import type { UserDeclaration } from '@veltra/api/operations/accountRecords'
import { on } from '@veltra/framework/createReducer'
import type { UserAccountState } from '../account'
import * as actions from './actions'

/** How the sending of what the user has declared went. */
export interface Submission {
  readonly error?: ApiFailure
  /** Something has been sent since its form opened. */
  readonly success: boolean
}

export interface MarginEligibilityDeclaration extends Submission {
  /** What the user has declared; absent until it is loaded. */
  readonly result?: UserDeclaration
  /**
   * Whoever sets this to true must set it back, as neither an error nor a success does so.
   */
  readonly isLoading: boolean
}

export type CanadaClientCertification = Submission

/**
 * Shared starting values, frozen since they may be in use by many states; changes go into copies.
 */
export const NO_DECLARATION: MarginEligibilityDeclaration = Object.freeze({
  isLoading: false,
  success: false,
})
export const NO_CERTIFICATION: CanadaClientCertification = Object.freeze({ success: false })

/**
 * A key that is present but undefined overwrites. { success: true, error: E } with the changes {
 * error: undefined } becomes { success: true, error: undefined }, which is how an error action
 * without an argument clears the last one.
 */
const declare = (state: UserAccountState, changes: Partial<MarginEligibilityDeclaration>) => ({
  ...state,
  marginEligibilityDeclaration: { ...state.marginEligibilityDeclaration, ...changes },
})

const certify = (state: UserAccountState, changes: Partial<CanadaClientCertification>) => ({
  ...state,
  canadaClientCertification: { ...state.canadaClientCertification, ...changes },
})

type State = UserAccountState

/**
 * Error and success are set apart from each other: a new error leaves an earlier success standing
 * until its reset action comes.
 */
export const marginEligibilityCases = [
  on(actions.setMarginElibilityDeclaration, (state: State, { payload }) =>
    declare(state, { result: payload.declaration }),
  ),
  on(actions.setMarginElibilityDeclarationLoading, (state: State, { payload }) => declare(state, payload)),
  on(actions.setMarginElibilityDeclarationError, (state: State, { payload }) => declare(state, payload)),
  on(actions.setMarginElibilityDeclarationSuccess, (state: State) => declare(state, { success: true })),
  on(actions.resetMarginElibilityDeclarationSuccess, (state: State) => declare(state, { success: false })),
  on(actions.setCanadaClientCertificationSuccess, (state: State) => certify(state, { success: true })),
  on(actions.resetCanadaClientCertificationSuccess, (state: State) => certify(state, { success: false })),
  on(actions.setCanadaClientCertificationError, (state: State, { payload }) => certify(state, payload)),
]
