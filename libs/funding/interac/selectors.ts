import { createSelector } from 'reselect'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { getOutcome } from '../results/getOutcome'
import { createInteracDeposit, createInteracWithdrawal } from './actions'
import './reducer'

export const interacErrorSelector = ({ interac }: RootState) => interac.error
export const interacCreateDepositResponseSelector = ({ interac }: RootState) => interac.createDepositResponse
export const interacCreateWithdrawalResponseSelector = ({ interac }: RootState) =>
  interac.createWithdrawalResponse

export const interacCreateDepositLoadingSelector = createLoadingSelector(createInteracDeposit)
export const interacCreateWithdrawalLoadingSelector = createLoadingSelector(createInteracWithdrawal)

const createOutcomeSelector = (responseSelector: (state: RootState) => object | undefined) =>
  createSelector([responseSelector, interacErrorSelector], getOutcome)

/** What became of the last request; absent while there was none, or it is under way. */
export const interacDepositOutcomeSelector = createOutcomeSelector(interacCreateDepositResponseSelector)
export const interacWithdrawalOutcomeSelector = createOutcomeSelector(interacCreateWithdrawalResponseSelector)
