import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import {
  newWithdrawalAddressInfoSelector,
  newWithdrawalAddressNameSelector,
  withdrawalErrorsSelector,
} from '@veltra/funding/withdrawals/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useAwaitConfirmation } from '../../addresses/hooks/useAwaitConfirmation'
import { useDestinationAfter } from '../../addresses/hooks/useDestinationAfter'
import { isValid } from '../../fields/checks'
import { FiatAddressConfirmationView } from '../components/FiatAddressConfirmationView'
import { useSaveBankAccount } from '../useSaveBankAccount'

/** All that leads to an account which waits for a mail. */
const STEPS = [
  Routes.AddressDescriptionInput,
  Routes.AddressInfoInput,
  Routes.ManageAddresses,
  Routes.FiatAddressChooseMethod,
  Routes.NewFiatAddressEtana,
  Routes.FiatAddressName,
  Routes.FiatAddressInput,
  Routes.FiatAddressAddIntermediary,
  Routes.FiatAddressSelectStep,
  Routes.FiatAddressConfirmation,
]

/** The last step to a bank account: all that was entered, before it is saved. */
export const FiatAddressConfirmation = () => {
  const { assetId, method, address } = useParams<Routes.FiatAddressConfirmation>()
  const { navigate, push } = useNavigation()
  const awaitConfirmation = useAwaitConfirmation(STEPS)
  const findDestination = useDestinationAfter(address)
  const isEditing = address !== undefined

  const { save, isSubmitting } = useSaveBankAccount(
    { assetId, method, address },
    {
      onSuccess: addressId => {
        if (isEditing) trackEvent('Edit successful', { assetId })
        else trackEvent('New Fiat Address Created', { assetId, method: method.name })
        navigate(Routes.WithdrawalAmount, { assetId, addressId: findDestination(addressId) })
      },
      onConfirmationNeeded: addressId => {
        if (isEditing) trackEvent('Edit successful', { assetId })
        const destinationId = findDestination(addressId)
        awaitConfirmation({ assetId, addressId, address, isEditing, destinationId })
      },
      onError: () => push(Routes.FiatAddressSubmitError),
    },
  )
  const info = useSelector(newWithdrawalAddressInfoSelector) ?? {}
  const rules = Object.entries(method.validate ?? {})
  const validationKeys = rules.map(([key]) => key)
  const wrongFields = rules
    .filter(([step, validation]) => {
      const value = info[step]
      // Nobody can change their name here, so the exchange alone judges it.
      if (value === undefined || step === 'name_on_account') return false
      return !isValid({ value, validation, step })
    })
    .map(([key]) => key)

  return (
    <FiatAddressConfirmationView
      validationKeys={validationKeys}
      newWithdrawalAddressName={useSelector(newWithdrawalAddressNameSelector) ?? ''}
      newWithdrawalAddressInfo={info}
      wrongFields={wrongFields}
      errors={useSelector(withdrawalErrorsSelector)}
      isSubmitting={isSubmitting}
      handleConfirm={() => {
        if (isSubmitting || wrongFields.length > 0) return
        if (!isEditing) trackEvent('Confirm Address Pressed')
        save(validationKeys)
      }}
    />
  )
}
