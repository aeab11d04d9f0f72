import { useDispatch } from 'react-redux'
import {
  setConfirmTfaSuccessful,
  setCreateTfaChallenge,
  setSecurityError,
} from '@veltra/security/state/actions'
import { navigationService } from '@veltra/navigation/navigationService'
import type { Routes } from '@veltra/navigation/Routes'

/** Takes all that a set-up of a second factor has left in the store. */
export const useForgetSetup = () => {
  const dispatch = useDispatch()
  return () => {
    dispatch(setCreateTfaChallenge())
    dispatch(setSecurityError())
    dispatch(setConfirmTfaSuccessful())
  }
}

/** Starts a set-up that knows nothing of an earlier one: its late answer could close the new one at once. */
export const useOpenSetup = () => {
  const forget = useForgetSetup()
  return (flow: Routes.AppTfa | Routes.SecurityKeyTfa) => {
    forget()
    navigationService.navigate(flow)
  }
}
