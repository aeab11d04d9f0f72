/*
 * Reads the security slice of the root state for the rest of the program: the set-up of a second
 * factor, the approved devices and the step-up token. Most selectors hand out a field as it is
 * stored, and a few derive a value from another selector. The loading selectors are built from the
 * actions themselves, so each follows one action.
 */
import { createSelector } from 'reselect'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { isStepUpTokenValid } from '../two-factor/stepUpToken'
import { createStepUpToken, loadApprovedDevices, removeDevice } from './actions'
import './reducer'

export const createTfaChallengeSelector = ({ security }: RootState) => security.createTfaChallenge
export const securityErrorSelector = ({ security }: RootState) => security.securityError
export const confirmTfaSuccessfulSelector = ({ security }: RootState) => security.confirmTfaSuccessful

export const currentDeviceIdSelector = ({ security }: RootState) => security.currentDeviceId
export const approvedDevicesSelector = ({ security }: RootState) => security.approvedDevices
export const approvedDevicesNumberSelector = (state: RootState) => approvedDevicesSelector(state).length
/**
 * The sort works on a copy, because toSorted leaves the array in the state untouched. Logins at
 * 100, 300 and 200 come out as 300, 200, 100. Reselect returns the same sorted array until the
 * devices change.
 */
export const devicesByLastLoginSelector = createSelector([approvedDevicesSelector], devices =>
  devices.toSorted((one, other) => other.last_login - one.last_login),
)

export const stepUpDataSelector = ({ security }: RootState) => security.stepUpData
/** Nothing once the token has expired. */
export const validStepUpDataSelector = (state: RootState) => {
  const stepUp = stepUpDataSelector(state)
  // Validity is judged anew on each call, as nothing is memoized here.
  return isStepUpTokenValid(stepUp) ? stepUp : undefined
}
export const stepUpErrorSelector = ({ security }: RootState) => security.stepUpError

export const isLoadingDevicesSelector = createLoadingSelector(loadApprovedDevices)
export const isRevokingDevicesSelector = createLoadingSelector(removeDevice)
export const createStepUpTokenLoadingSelector = createLoadingSelector(createStepUpToken)
