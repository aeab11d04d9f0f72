import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { useLoadedRows } from '@veltra/common-components/list-state'
import { loadApprovedDevices } from '@veltra/security/state/actions'
import { useDevices } from './useDevices'

/** The devices of who is signed in, loaded anew with each visit. */
export const useDeviceManagement = () => {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const devices = useLoadedRows(useDevices(), loadApprovedDevices())
  useEffect(() => {
    if (isSignedIn) dispatch(loadApprovedDevices())
  }, [dispatch, isSignedIn])
  return { devices, isSignedIn, isLoadingDevicesFirstTime: !devices.data && !devices.isError }
}
