import { useEffect, useState } from 'react'
import { useSelector, useStore } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { loadAssetDepositMethods } from '@veltra/funding/deposits/actions'
import { selectedBankAccountSelector } from '@veltra/funding/plaidUS/selectors'

/** Nobody could read what is gone sooner. */
const SHOWN_FOR = 1000

/**
 * The account that has just been linked, once its screen has been seen; null when it can't be found. A list of methods that
 * was asked for before may come without it, so that it is asked for again.
 */
export const useNewAccount = (assetId: string) => {
  const store = useStore<RootState>()
  const selected = useSelector(selectedBankAccountSelector)
  const isLoading = useParameterizedSelector(loadingActionSelector, loadAssetDepositMethods.type)
  const [isSeen, setSeen] = useState(false)

  const accountId = selected?.account.account_id
  useEffect(() => {
    const timer = setTimeout(() => {
      if (!selectedBankAccountSelector(store.getState())) {
        store.dispatch(loadAssetDepositMethods(assetId, true))
      }
      setSeen(true)
    }, SHOWN_FOR)
    return () => clearTimeout(timer)
  }, [store, accountId, assetId])

  if (!isSeen) return undefined
  return selected ?? (isLoading ? undefined : null)
}
