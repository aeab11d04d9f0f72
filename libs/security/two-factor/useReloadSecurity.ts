import { useQueryClient } from '@tanstack/react-query'
import { useDispatch } from 'react-redux'
import { readSettingsCacheKeys } from '@veltra/api/operations/account'
import { listTwoFactorConfigurationsCacheKeys } from '@veltra/api/operations/secondFactors'
import { loadAccountSettings } from '@veltra/user-account/actions'

/** After a change of the second factors: every screen that tells of them reads them again. */
export const useReloadSecurity = () => {
  const client = useQueryClient()
  const dispatch = useDispatch()
  return () => {
    for (const queryKey of [listTwoFactorConfigurationsCacheKeys(), readSettingsCacheKeys()]) {
      void client.invalidateQueries({ queryKey, exact: true })
    }
    dispatch(loadAccountSettings())
  }
}
