import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useAmountError } from '@veltra/common-components/hooks/useAmountError'
import type { InputAmountViewProps } from '@veltra/common-components/input-amount/InputAmountView'
import { decimalDepositAmountSelector } from '@veltra/funding/depositDraft'
import { useDayLimitError } from '@veltra/funding/useDayLimitError'
import { initializePayPalAccount, PAYPAL_METHOD } from '@veltra/funding/payPal/actions'
import { activePayPalAccountsSelector } from '@veltra/funding/payPal/selectors'
import { usePayPalFeeString } from '@veltra/funding/payPal/usePayPalFeeString'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { usePayPalOffer } from '../hooks/usePayPalOffer'
import { AmountText } from './AmountText'

const KEY = 'Funding.paypal.depositAmount'

/** What the amount of a deposit is checked against, and the account that it comes from. */
export const usePayPalAmount = () => {
  const { assetId, accountId } = useParams<Routes.PayPalInputAmount>()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const typedBefore = useSelector(decimalDepositAmountSelector)
  const [amount, setAmount] = useState(Number(typedBefore) === 0 ? '' : typedBefore)

  useEffect(() => {
    dispatch(initializePayPalAccount({ asset: assetId, method: PAYPAL_METHOD }))
  }, [dispatch, assetId])
  const { method, limit, isLoading, isPreparing, reload } = usePayPalOffer(assetId)
  const accounts = useSelector(activePayPalAccountsSelector)
  const account = accounts.find(({ account_id }) => account_id === accountId)

  const { formatter, getFormattedValue } = useGetFormattedValueAndCommonName({ assetId })
  const ofDay = useDayLimitError(assetId, amount)
  const ofMethod = useAmountError({
    assetId,
    amount,
    maxNumber: String(limit ?? ''),
    minNumber: method?.limits?.minimum ?? '1',
    numFormatter: formatter,
  })
  const errorText = ofMethod ?? ofDay
  const trackError = useEffectEvent(() =>
    trackEvent('PayPal: Input amount error', { error: errorText, assetId }),
  )
  useEffect(() => {
    if (errorText) trackError()
  }, [errorText])

  const fee = usePayPalFeeString(assetId)
  const write = (value?: number | string) => (
    <AmountText assetId={assetId} amount={getFormattedValue(value ?? 0)} />
  )
  const infoList: InputAmountViewProps['infoList'] = [
    [`${KEY}.fees`, method && fee, { loading: isLoading }],
    [`${KEY}.minimumDeposit`, write(method?.limits?.minimum), { loading: isLoading }],
    [`${KEY}.depositLimit`, limit ? write(limit) : '', { loading: isLoading }],
  ]

  return {
    assetId,
    account,
    hasAccounts: accounts.length > 0,
    hasFailed: !method && !isLoading,
    reload,
    amount,
    setAmount,
    errorText,
    infoList,
    // Nobody pays from an account that they don't see, or at a price that they don't know.
    isReviewDisabled: !!errorText || isPreparing || !method || !account,
    review: () => {
      trackEvent('PayPal: Input amount', { assetId, amount })
      navigate(Routes.PayPalConfirmDeposit, { assetId, accountId, amount: Number(amount) })
    },
  }
}
