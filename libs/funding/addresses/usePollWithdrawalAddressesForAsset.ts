import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useSelector, useStore } from 'react-redux'
import { appStateSelector } from '@veltra/app-shared/appShared'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { loadWithdrawalAddresses } from '../withdrawals/actions'
import {
  allAddressesForAssetForUISelector,
  allAddressesForAssetSelector,
  allWOAddressesSelector,
} from '../withdrawals/selectors'

const POLL_INTERVAL = 20_000
/** While an address waits for the user's answer to a mail. */
const POLL_INTERVAL_FREQUENTLY = 5000
/** Until the load that is under way has ended: a new one would drop its answer. */
const NEXT_TRY = 1000

const SELECTORS = { all: allAddressesForAssetSelector, displayable: allAddressesForAssetForUISelector }
/** "displayable" leaves out invoices, which can be paid once. */
export type AddressKind = keyof typeof SELECTORS

/** The saved addresses of an asset, kept up to date while the screen shows and `isPolling` is true. */
export const usePollWithdrawalAddressesForAsset = (
  assetId: string,
  isPolling: boolean,
  kind: AddressKind = 'displayable',
) => {
  const store = useStore<RootState>()
  const addresses = useParameterizedSelector(SELECTORS[kind], { assetName: assetId })
  const isSeen = useIsFocused()
  const isActive = useSelector(appStateSelector) === 'active' && isSeen && isPolling
  const ofOrchestration = useSelector(allWOAddressesSelector).filter(({ asset }) => asset === assetId)
  const isWaiting = [...addresses, ...ofOrchestration].some(address => address.needs_verification)
  const interval = isWaiting ? POLL_INTERVAL_FREQUENTLY : POLL_INTERVAL

  useEffect(() => {
    if (!isActive) return
    let timer: ReturnType<typeof setTimeout>
    const load = () => {
      const isLoading = loadingActionSelector(store.getState(), loadWithdrawalAddresses.type)
      if (!isLoading) store.dispatch(loadWithdrawalAddresses(assetId, true))
      timer = setTimeout(load, isLoading ? NEXT_TRY : interval)
    }
    load()
    return () => clearTimeout(timer)
  }, [store, isActive, assetId, interval])

  return { addresses }
}
