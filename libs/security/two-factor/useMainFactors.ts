import { getListStatus } from '@veltra/common-components/list-state/getListStatus'
import { useListTwoFactorConfigurations } from './useListTwoFactorConfigurations'
import { useRefetchOnFocus } from './useRefetchOnFocus'

/** The second factors of the sign-in, for a screen on which the user manages them. */
export const useMainFactors = () => {
  const query = useListTwoFactorConfigurations({ configurationType: 'main' })
  useRefetchOnFocus(query.refetch)
  const { data: factors = [] } = query
  return {
    query,
    factors,
    status: getListStatus(query),
    /** Without the last one the account would be open to whoever knows the password. */
    isLast: factors.length === 1,
  }
}
