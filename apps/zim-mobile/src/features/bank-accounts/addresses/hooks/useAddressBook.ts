import { useDeferredValue, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { useIsLoadingFirstTime } from '@veltra/common-components/polling'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { createLoadingSelector } from '@veltra/framework/loading'
import { usePollWithdrawalAddressesForAsset } from '@veltra/funding/addresses/usePollWithdrawalAddressesForAsset'
import { useAddNewWalletAddress } from '@veltra/funding/sdk/useAddNewWalletAddress'
import {
  deleteWithdrawalAddress,
  loadAllWithdrawalMethods,
  loadWithdrawalAddresses,
} from '@veltra/funding/withdrawals/actions'
import { withdrawalMethodsSelector } from '@veltra/funding/withdrawals/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { hasSettingsLockSelector } from '@veltra/user-account/selectors'
import { useRowsOfAsset } from '../../loads/useRowsOfAsset'
import { findAddresses } from '../findAddresses'

const LOADS = [loadWithdrawalAddresses, loadAllWithdrawalMethods, deleteWithdrawalAddress].map(
  createLoadingSelector,
)

/** The addresses to which a coin can go, those that fit what is sought, and the way to a new one. */
export const useAddressBook = (assetId: string) => {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const startNewAddress = useAddNewWalletAddress({ assetId })
  const isLocked = useSelector(hasSettingsLockSelector)
  const methods = useParameterizedSelector(withdrawalMethodsSelector, { assetName: assetId })
  const { addresses } = usePollWithdrawalAddressesForAsset(assetId, true)
  const list = useRowsOfAsset(addresses, loadWithdrawalAddresses(assetId, true))
  const isLoading = useSelector((state: Parameters<(typeof LOADS)[number]>[0]) =>
    LOADS.some(isRunning => isRunning(state)),
  )
  const isFirstLoad = useIsLoadingFirstTime(isLoading, true)
  const [query, setQuery] = useState('')
  // The field goes on taking letters while the list is searched.
  const sought = useDeferredValue(query)
  useEffectOnce(() => void dispatch(loadAllWithdrawalMethods()))

  return {
    isFirstLoad,
    list,
    // For a single one there is no field, in which the last search could be cleared.
    found: addresses.length > 1 ? findAddresses(addresses, methods, sought) : addresses,
    query,
    setQuery,
    addNew: () => {
      if (isLocked) {
        trackEvent('Add New Address Pressed And Blocked By GLS')
        return navigate(Routes.GlsBlockInfoPanel)
      }
      trackEvent('Add New Address Pressed', { assetId })
      startNewAddress()
    },
  }
}
