import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { toAddressInfo } from '@veltra/funding/addresses/toAddressInfo'
import { useNewWithdrawalAddressAction } from '@veltra/funding/addresses/useNewWithdrawalAddressAction'
import { useUpdateWithdrawalAddress } from '@veltra/funding/addresses/useUpdateWithdrawalAddress'
import { useAddressInfo } from '@veltra/funding/components/useAddressInfo'
import {
  clearNewWithdrawalAddressInfo,
  clearWithdrawalAddress,
  loadWithdrawalAddresses,
  setNewWithdrawalAddressInfo,
  setNewWithdrawalAddressName,
  setWithdrawalError,
  setWithdrawalMethod,
} from '@veltra/funding/withdrawals/actions'
import { assetSelector, isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useAskOnce } from '@veltra/navigation/useAskOnce'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useAwaitConfirmation } from '../addresses/hooks/useAwaitConfirmation'
import { useDestinationAfter } from '../addresses/hooks/useDestinationAfter'
import { DUPLICATE } from '../duplicate'
import { AddressDescriptionInputView } from './AddressDescriptionInputView'
import { useDescription } from './useDescription'

/** All that leads to a new address, and is over once it is saved. */
const STEPS = [
  Routes.AddressDescriptionInput,
  Routes.AddressInfoInput,
  Routes.AddressMemoTagInput,
  Routes.ManageAddresses,
  Routes.SelectCryptoFundingMethod,
  Routes.SelectCryptoFundingNetwork,
]

/** What the user calls an address. That of a coin is saved then; a bank account goes on with its details. */
export const AddressDescriptionInput = () => {
  const { assetId, method, address, addressText, tagOrMemo } = useParams<Routes.AddressDescriptionInput>()
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate, getState, setRoutes, goBack: back } = useNavigation()
  useAskOnce(addressText !== undefined)
  const awaitConfirmation = useAwaitConfirmation(STEPS)
  const findDestination = useDestinationAfter(address)
  const asset = useParameterizedSelector(assetSelector, { assetName: assetId })
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })
  const isEditing = address !== undefined
  const entered = addressText !== undefined && toAddressInfo({ method, addressText, tagOrMemo })
  const { details, tag } = useAddressInfo(
    assetId,
    entered ? { id: '', asset: assetId, info: entered } : address,
  )
  const hasMoreSteps = isFiat && method !== undefined
  const { description, setDescription, name, errorText, canContinue, ask } = useDescription({
    address,
    addressText,
    hasMoreSteps,
  })

  const withdrawTo = (addressId: string) => {
    const [name, params] = [Routes.WithdrawalAmount, { assetId, addressId }] as const
    // The withdrawal that the new address was made for may wait below.
    if (getState().routes.some(route => route.name === name)) return navigate(name, params)
    setRoutes(routes => [...routes.filter(route => !STEPS.includes(route.name as Routes)), { name, params }])
  }
  const succeed = (addressId: string) => {
    if (isEditing) {
      trackEvent('Edit successful', { assetId })
      back()
    } else withdrawTo(addressId)
    dispatch(clearWithdrawalAddress())
  }
  const wait = (addressId: string) => {
    if (isEditing) trackEvent('Edit successful', { assetId })
    awaitConfirmation({ assetId, addressId, isEditing, destinationId: findDestination(addressId) })
    dispatch(clearWithdrawalAddress())
  }
  const creation = useNewWithdrawalAddressAction(asset?.virtual !== true, succeed, undefined, wait)
  const update = useUpdateWithdrawalAddress(succeed, address, undefined, wait)
  const isSubmitting = creation.isSubmitting || update.isSubmitting
  const isRepeated = creation.errors?.some(({ msg }) => msg === DUPLICATE)

  useEffectOnce(() => {
    dispatch(loadWithdrawalAddresses(undefined, true))
    return () => {
      if (isEditing) dispatch(clearWithdrawalAddress())
    }
  })

  const startDetails = () => {
    const [step = ''] = Object.keys(method?.validate ?? {})
    const route = step === 'name_on_account' ? Routes.FiatAddressName : Routes.FiatAddressInput
    if (method) navigate(route, { assetId, method, address, index: 0, step })
  }
  const submit = () => {
    ask()
    if (!canContinue || isSubmitting) return
    dispatch(setNewWithdrawalAddressName(name))
    if (hasMoreSteps) return startDetails()
    // Something else may have been begun above this screen meanwhile, and its details would be saved with this name.
    dispatch(setWithdrawalMethod(assetId, method))
    if (isEditing || addressText !== undefined) dispatch(clearNewWithdrawalAddressInfo())
    if (addressText !== undefined) {
      // The steps before may be closed and forgotten: a browser leads back to this one alone.
      dispatch(setNewWithdrawalAddressInfo(toAddressInfo({ method, addressText, tagOrMemo })))
    }
    if (isEditing) update.updateAddress()
    else creation.createNewAddress()
  }

  if (!asset) return null
  return (
    <AddressDescriptionInputView
      assetId={assetId}
      description={description}
      isEditing={isEditing}
      cryptoOrFiat={asset.virtual ? 'crypto' : 'fiat'}
      isFiat={isFiat}
      walletAddress={isFiat ? '' : details}
      tag={tag}
      setDescription={text => {
        if (creation.error) dispatch(setWithdrawalError())
        setDescription(text)
      }}
      errorText={isRepeated ? t('Funding.newAddressError.repeated') : errorText}
      submissionError={isRepeated ? undefined : creation.error}
      nextButtonDisabled={!canContinue}
      isSubmitting={isSubmitting}
      onSubmitPress={submit}
    />
  )
}
