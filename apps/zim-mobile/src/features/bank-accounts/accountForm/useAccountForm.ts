import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isWithdrawalOrchestrationMethod } from '@veltra/funding/methods/methodRecord'
import { setNewWithdrawalAddressInfo, setNewWithdrawalAddressName } from '@veltra/funding/withdrawals/actions'
import { withdrawalErrorsSelector, withdrawalMethodsSelector } from '@veltra/funding/withdrawals/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useDestinationAfter } from '../addresses/hooks/useDestinationAfter'
import { isValid, readField } from '../fields/checks'
import { useAccountHolder } from '../fields/useAccountHolder'
import { useSaveBankAccount } from '../wizard/useSaveBankAccount'
import { DESCRIPTION, getFormFields, type FormField } from './getFormFields'
import { getNextMethod } from './nextMethod'
import { typedDetails, type Details } from './typedDetails'

const readDetails = ({ id, info }: WithdrawalAddress): Details => ({
  ...Object.fromEntries(Object.entries(info).map(([key, value]) => [key, String(value ?? '')])),
  [DESCRIPTION]: id,
})

/** What the user has typed of a bank account, and what becomes of it. */
export const useAccountForm = () => {
  const { assetId, address, method } = useParams<Routes.FiatAddressFormV2>()
  const dispatch = useDispatch()
  const { navigate, push, resetTo, setParams } = useNavigation()
  const holder = useAccountHolder()
  const refusals = useSelector(withdrawalErrorsSelector)
  const methods = useParameterizedSelector(withdrawalMethodsSelector, { assetName: assetId }).filter(
    isWithdrawalOrchestrationMethod,
  )
  // What was typed for one method stays until the user comes back to it.
  const [values, setValues] = useState(() =>
    address ? readDetails(address) : (typedDetails.get(assetId) ?? {}),
  )
  const [isSubmitted, setIsSubmitted] = useState(false)

  const fields = getFormFields({ method, address, methods })
  const isEditing = address !== undefined
  useEffect(() => {
    if (!isEditing) typedDetails.set(assetId, values)
  }, [isEditing, assetId, values])

  /** What the exchange has refused may be sent again: it may have been mistaken. */
  const isRight = ({ key, rule }: FormField) => {
    const value = values[key] ?? ''
    if (value === '') return false
    const isRefused = refusals?.some(({ field, msg }) => field === key && msg)
    return isRefused || isValid({ value: readField(value, rule), validation: rule, step: key })
  }
  const findDestination = useDestinationAfter(address)
  const canSubmit = holder.isKnown && fields.every(isRight)

  const { save, isSubmitting } = useSaveBankAccount(
    { assetId, method, address },
    {
      onSuccess: addressId => {
        if (isEditing) trackEvent('Withdrawal Orchestration Edit successful', { assetId })
        else {
          trackEvent('Withdrawal Orchestration New Fiat Address Created', { assetId, method: method?.name })
          typedDetails.delete(assetId)
        }
        navigate(Routes.WithdrawalAmount, { assetId, addressId: findDestination(addressId) })
      },
      onConfirmationNeeded: addressId => {
        if (isEditing) trackEvent('Withdrawal Orchestration Edit successful', { assetId })
        else typedDetails.delete(assetId)
        const destinationId = findDestination(addressId)
        resetTo(Routes.AddressConfirmation, { assetId, address, addressId, isEditing, destinationId })
      },
      onError: () => push(Routes.FiatAddressSubmitError),
    },
  )

  return {
    assetId,
    isEditing,
    method,
    fields,
    values,
    holder,
    isSubmitted,
    isSubmitting,
    canSubmit,
    hasOtherMethods: !isEditing && methods.length > 1,
    nextMethod: getNextMethod(methods, method),
    handleInputChange: (key: string, text: string) => setValues(before => ({ ...before, [key]: text })),
    handleOnNextMethod: () => {
      setIsSubmitted(false)
      setParams({ method: getNextMethod(methods, method) })
    },
    handleOnSubmit: () => {
      setIsSubmitted(true)
      if (!canSubmit) return
      const details = fields.filter(({ key }) => key !== DESCRIPTION)
      dispatch(setNewWithdrawalAddressName(values[DESCRIPTION] ?? ''))
      dispatch(
        setNewWithdrawalAddressInfo({
          name_on_account: holder.name,
          ...Object.fromEntries(details.map(({ key, rule }) => [key, readField(values[key] ?? '', rule)])),
        }),
      )
      save(details.map(({ key }) => key))
    },
  }
}
