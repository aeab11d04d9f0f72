import { useDispatch } from 'react-redux'
import {
  setConfirmTfaSuccessful,
  setCreateTfaChallenge,
  setSecurityError,
} from '@veltra/security/state/actions'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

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
  const { navigate } = useNavigation()
  return (flow: Routes.AppTfa | Routes.SecurityKeyTfa) => {
    forget()
    navigate(flow)
  }
}
