import { withTimeout } from 'es-toolkit/promise'
import type { Store } from 'redux'
import { updateProfile } from '@veltra/api/operations/account'
import { getDocuments } from '@veltra/api/operations/documents'
import { recordError } from '@veltra/app-shared/recordError'
import type { RootState } from '@veltra/framework/state'
import { config } from '@veltra/onboarding/configuration'
import { handleGetKycFlowsData } from '@veltra/onboarding/kyc/flows.effects'
import { loadFlows } from '@veltra/onboarding/kyc/loadFlows'
import { verificationRequestSelector } from '@veltra/onboarding/state/answerSelectors'
import { kycFlowEnabledSelector } from '@veltra/onboarding/state/flagSelectors'
import { canExpressVerifyOnboardingSelector } from '@veltra/onboarding/state/tierSelectors'
import { clearTierTable } from '@veltra/onboarding/state/tierTableActions'
import * as actions from '@veltra/onboarding/state/verificationActions'
import { loadAccountProfile } from '@veltra/user-account/actions'

/** Whether what the user tells may be enough to verify them. */
export const canExpressVerifySelector = (state: RootState) =>
  config.expressVerificationEnabled && canExpressVerifyOnboardingSelector(state)

/** The exchange may ask for more now that it knows who the user is. What can't be read now is loaded again with the profile. */
const reloadQuestions = async ({ dispatch, getState }: Store<RootState>) => {
  if (!kycFlowEnabledSelector(getState())) return
  try {
    dispatch(handleGetKycFlowsData(await loadFlows(), getState()))
  } catch (error) {
    recordError(error)
  }
}

/** Nobody can leave meanwhile, and phones may wait for ever for an answer. */
const PATIENCE_IN_MS = 20_000

/** Tells the exchange who the user is, and begins what it decides by. Fails when it doesn't know them afterwards. */
export const submitPersonalData = async (store: Store<RootState>) => {
  const { dispatch, getState } = store
  const state = getState()
  const isExpress = canExpressVerifySelector(state)
  const payload = {
    ...verificationRequestSelector(state),
    ...(canExpressVerifyOnboardingSelector(state) && { funding: 'fiat' }),
  }
  await withTimeout(() => updateProfile({ payload }), PATIENCE_IN_MS)
  const reload = () => Promise.all([getDocuments(), reloadQuestions(store)])
  const [{ data }] = await withTimeout(reload, PATIENCE_IN_MS)

  dispatch(clearTierTable())
  dispatch(actions.setTargetVerificationTier(isExpress ? 'express' : 't3'))
  dispatch(actions.setDocuments(data.result))
  if (isExpress) {
    dispatch(actions.setIsExpressVerificationPending(true))
    dispatch(actions.checkExpressVerificationStatus())
  }
  dispatch(loadAccountProfile())
  dispatch(actions.verificationTier2Submitted(isExpress))
  return { isExpress }
}
