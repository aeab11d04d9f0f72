import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useLeaveWhenVoid } from '@veltra/funding/flow/useLeaveWhenVoid'
import { useSubmitFunding } from '@veltra/funding/flow/useSubmitFunding'
import { confirmPayPalDeposit, PAYPAL_METHOD, resetPayPalDeposit } from '@veltra/funding/payPal/actions'
import { handlePayPalError } from '@veltra/funding/payPal/errors'
import { getAmountAfterFees, getFeeFromAmount } from '@veltra/funding/payPal/fees'
import { activePayPalAccountsSelector, payPalDepositOutcomeSelector } from '@veltra/funding/payPal/selectors'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { usePayPalFailure } from '../hooks/usePayPalFailure'
import { usePayPalOffer } from '../hooks/usePayPalOffer'

/** What the user checks of a deposit, and what is sent of it. */
export const usePayPalReview = () => {
  const { assetId, accountId, amount } = useParams<Routes.PayPalConfirmDeposit>()
  const dispatch = useDispatch()
  const { navigate, resetTo } = useNavigation()
  const { fee, isLoading, isPreparing, reload } = usePayPalOffer(assetId)
  const account = useSelector(activePayPalAccountsSelector).find(({ account_id }) => account_id === accountId)
  const { getFormattedValue } = useGetFormattedValueAndCommonName({ assetId })
  const credited = fee && getAmountAfterFees(amount, fee)

  const showError = (error: unknown) =>
    handlePayPalError(error, 'authorization', (title, description, action) =>
      navigate(Routes.PayPalError, { assetId, title, description, action }),
    )

  const { isOver, isSending, isBusy, confirm } = useSubmitFunding({
    asset: assetId,
    type: confirmPayPalDeposit.type,
    outcome: useSelector(payPalDepositOutcomeSelector),
    send: otp => {
      trackEvent('PayPal: Review confirmation', { assetId })
      dispatch(
        confirmPayPalDeposit({
          method: PAYPAL_METHOD,
          asset: assetId,
          account_id: accountId,
          amount: String(new NumberValue(amount)),
          otp: otp ?? null,
        }),
      )
    },
    reset: () => dispatch(resetPayPalDeposit()),
    onAccepted: () =>
      resetTo(Routes.PayPalDepositSuccess, {
        assetId,
        amount: credited ?? amount,
        formattedAmount: getFormattedValue(credited),
      }),
    onRefused: error => {
      trackEvent('PayPal: Error', { assetId, amount, error: error.value })
      showError(error)
      // The account may have been removed elsewhere.
      reload()
    },
  })
  useLeaveWhenVoid(!!fee && !account && !isSending)
  usePayPalFailure('client', error => {
    if (!isSending) showError(error)
  })

  return {
    isOver,
    isSending,
    hasFailed: !fee && !isLoading,
    reload,
    assetId,
    // Formatted, without their unit. The fee is absent while it isn't known.
    amount: getFormattedValue(amount),
    fee: fee && getFormattedValue(getFeeFromAmount(amount, fee)),
    credited: fee && getFormattedValue(credited),
    accountName: account?.name ?? '',
    isConfirmLoading: isBusy || isPreparing,
    // Nobody confirms what they haven't seen.
    isConfirmDisabled: !fee || !account,
    onConfirm: confirm,
  }
}
