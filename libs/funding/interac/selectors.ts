import { createSelector } from 'reselect'
import { API_FUNDING_OUTCOME_UNKNOWN } from '@veltra/api/errorCodes'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import type { DepositOutcome } from '../flow/useSubmitDeposit'
import { createInteracDeposit, createInteracWithdrawal } from './actions'
import './reducer'

export const interacErrorSelector = ({ interac }: RootState) => interac.error
export const interacCreateDepositResponseSelector = ({ interac }: RootState) => interac.createDepositResponse
export const interacCreateWithdrawalResponseSelector = ({ interac }: RootState) =>
  interac.createWithdrawalResponse

export const interacCreateDepositLoadingSelector = createLoadingSelector(createInteracDeposit)
export const interacCreateWithdrawalLoadingSelector = createLoadingSelector(createInteracWithdrawal)

const createOutcomeSelector = (responseSelector: (state: RootState) => object | undefined) =>
  createSelector([responseSelector, interacErrorSelector], (response, error): DepositOutcome | undefined => {
    if (response) return { status: 'accepted' }
    return error && { status: error === API_FUNDING_OUTCOME_UNKNOWN ? 'unknown' : 'refused', error }
  })

/** What became of the last request; absent while there was none, or it is under way. */
export const interacDepositOutcomeSelector = createOutcomeSelector(interacCreateDepositResponseSelector)
export const interacWithdrawalOutcomeSelector = createOutcomeSelector(interacCreateWithdrawalResponseSelector)
