import { useQueryClient } from '@tanstack/react-query'
import { useDispatch } from 'react-redux'
import { readSettingsCacheKeys } from '@veltra/api/operations/account'
import { listTwoFactorConfigurationsCacheKeys } from '@veltra/api/operations/secondFactors'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { watchSession } from '@veltra/framework/session'
import { loadAccountSettings } from '@veltra/user-account/actions'

/** The exchange's lists may know of the change at once, or only after a while. */
const MOMENTS_IN_MS = [0, 1000, SETTLED_AFTER_MS]

/** After a change of the second factors: every screen that tells of them reads them again. */
export const useReloadSecurity = () => {
  const client = useQueryClient()
  const dispatch = useDispatch()
  const reload = () => {
    for (const queryKey of [listTwoFactorConfigurationsCacheKeys(), readSettingsCacheKeys()]) {
      void client.invalidateQueries({ queryKey, exact: true })
    }
    dispatch(loadAccountSettings())
  }
  return () => {
    const isOver = watchSession()
    for (const moment of MOMENTS_IN_MS) {
      if (moment === 0) reload()
      else setTimeout(() => !isOver() && reload(), moment)
    }
  }
}
