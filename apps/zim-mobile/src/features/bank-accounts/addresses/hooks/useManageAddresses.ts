import { useDispatch } from 'react-redux'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useAddNewWalletAddress } from '@veltra/funding/sdk/useAddNewWalletAddress'
import {
  clearNewWithdrawalAddressInfo,
  loadWithdrawalAddresses,
  loadWithdrawalMethods,
} from '@veltra/funding/withdrawals/actions'
import { withdrawalMethodsSelector } from '@veltra/funding/withdrawals/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useRowsOfAsset } from '../../loads/useRowsOfAsset'
import { useRemoveAddress } from './useRemoveAddress'
import { useWithdrawalPlaces } from './useWithdrawalPlaces'

/** What the user has saved for an asset, and the ways to change it. */
export const useManageAddresses = () => {
  const { assetId, fromAddressId } = useParams<Routes.ManageAddresses>()
  const dispatch = useDispatch()
  const { navigate, push } = useNavigation()
  const startNewAddress = useAddNewWalletAddress({ assetId })
  const methods = useParameterizedSelector(withdrawalMethodsSelector, { assetName: assetId })
  const { isFiat, isOrchestrated, saved } = useWithdrawalPlaces(assetId)
  // They tell which details of an account can be changed.
  useEffectOnce(() => void dispatch(loadWithdrawalMethods(assetId)))
  const { goBack, remove } = useRemoveAddress({ assetId, isFiat, saved, fromAddressId })

  return {
    assetId,
    isFiat,
    list: useRowsOfAsset(saved, loadWithdrawalAddresses(assetId, true)),
    remove,
    goBack,
    add: () => {
      trackEvent('Add New Address Pressed', { assetId, addresses: saved.length })
      if (isFiat) navigate(Routes.FiatAddressChooseMethod, { assetId })
      else startNewAddress()
    },
    edit: (address: WithdrawalAddress) => {
      trackEvent(isFiat ? 'Edit bank account' : 'Edit address', { assetId })
      const method = isFiat ? methods.find(({ name }) => name === address.method) : undefined
      // Details that were typed for another one would be sent with it, and lead the money there.
      dispatch(clearNewWithdrawalAddressInfo())
      if (isOrchestrated && address.withdrawal_orchestration) {
        return navigate(Routes.FiatAddressFormV2, { assetId, address, isEditing: true })
      }
      // The step that has just named another address may lie below.
      push(Routes.AddressDescriptionInput, { assetId, address, method })
    },
  }
}
