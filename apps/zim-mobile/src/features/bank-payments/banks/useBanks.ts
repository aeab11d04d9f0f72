import { useEffect, useState } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { useIsLoadingFirstTime } from '@veltra/common-components/polling'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { plaidEUInstitutionsForUserSelector } from '@veltra/funding/linkedAccounts'
import { cancelLoadPlaidInstitutions, loadPlaidInstitutions } from '@veltra/funding/plaidEU/actions'
import { arePlaidInstitutionsFresh, plaidErrorSelector } from '@veltra/funding/plaidEU/selectors'

/** The banks at which the user can pay. They load while the screen is open, unless they came a short while ago. */
export const useBanks = () => {
  const dispatch = useDispatch()
  const { getState } = useStore<RootState>()
  const { type } = loadPlaidInstitutions
  const banks = useSelector(plaidEUInstitutionsForUserSelector) ?? EMPTY_ARRAY
  const isLoading = useParameterizedSelector(loadingActionSelector, type)
  const hasError = useParameterizedSelector(plaidErrorSelector, { action: type }) !== undefined
  const [isLoadExpected] = useState(() => !arePlaidInstitutionsFresh(getState(), Date.now()))
  const isFirstLoad = useIsLoadingFirstTime(isLoading, isLoadExpected)

  const load = () => void dispatch(loadPlaidInstitutions(1))
  useEffect(() => {
    dispatch(loadPlaidInstitutions(1))
    return () => void dispatch(cancelLoadPlaidInstitutions())
  }, [dispatch])

  const isEmpty = banks.length === 0
  return {
    banks,
    /** More are on their way, which the user hasn't seen. */
    isGrowing: isLoading,
    isWaiting: isEmpty && (isLoading || isFirstLoad),
    /** Those that are there may be only some of them. */
    hasFailed: !isLoading && hasError,
    load,
  }
}
