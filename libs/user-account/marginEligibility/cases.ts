import type { ApiFailure } from '@veltra/api/errorCodes/parseApiError'
import type { UserDeclaration } from '@veltra/api/operations/accountRecords'
import { on } from '@veltra/framework/createReducer'
import type { UserAccountState } from '../account'
import * as actions from './actions'

export interface MarginEligibilityDeclaration {
  /** What the user has declared; absent until it is loaded. */
  readonly result?: UserDeclaration
  readonly isLoading: boolean
  readonly error?: ApiFailure
  /** A declaration has been sent since its screen opened. */
  readonly success: boolean
}

export const NO_DECLARATION: MarginEligibilityDeclaration = Object.freeze({
  isLoading: false,
  success: false,
})

const change = (state: UserAccountState, changes: Partial<MarginEligibilityDeclaration>) => ({
  ...state,
  marginEligibilityDeclaration: { ...state.marginEligibilityDeclaration, ...changes },
})

export const marginEligibilityCases = [
  on(actions.setMarginElibilityDeclaration, (state: UserAccountState, { payload }) =>
    change(state, { result: payload.declaration }),
  ),
  on(actions.setMarginElibilityDeclarationLoading, (state: UserAccountState, { payload }) =>
    change(state, payload),
  ),
  on(actions.setMarginElibilityDeclarationError, (state: UserAccountState, { payload }) =>
    change(state, { error: payload.error }),
  ),
  on(actions.setMarginElibilityDeclarationSuccess, (state: UserAccountState) =>
    change(state, { success: true }),
  ),
  on(actions.resetMarginElibilityDeclarationSuccess, (state: UserAccountState) =>
    change(state, { success: false }),
  ),
]
