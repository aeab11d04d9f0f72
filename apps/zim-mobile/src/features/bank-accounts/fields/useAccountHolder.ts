import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { newWithdrawalAddressInfoSelector } from '@veltra/funding/withdrawals/selectors'
import { loadAccountProfile } from '@veltra/user-account/actions'
import { accountProfileLoadedSelector, accountProfileSelector } from '@veltra/user-account/identity'

/** Who the bank account belongs to: the user, as withdrawals go to nobody else. */
export const useAccountHolder = () => {
  const dispatch = useDispatch()
  const collected = useSelector(newWithdrawalAddressInfoSelector)?.name_on_account
  const profile = useSelector(accountProfileSelector)
  const isLoaded = useSelector(accountProfileLoadedSelector)
  const { running, hasFailed } = useSelector((state: RootState) => getLoading(state, loadAccountProfile))

  const { first_name, last_name = '' } = profile ?? {}
  const name = collected || (first_name === undefined ? '' : `${first_name} ${last_name}`.trim())
  const load = () => void dispatch(loadAccountProfile())
  useEffect(() => {
    if (!name) dispatch(loadAccountProfile())
  }, [dispatch, name])

  return { name, isKnown: !!name || isLoaded, isLoading: running > 0, hasFailed: hasFailed && !name, load }
}
