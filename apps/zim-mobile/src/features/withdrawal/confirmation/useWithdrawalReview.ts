import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import {
  API_CONNECTION_ERROR,
  API_FUNDING_ADDRESS_REPLACED,
  API_FUNDING_FUNDING_METHOD_IS_STALE,
  API_FUNDING_LIMIT_AMOUNT_TOO_LARGE,
  API_GENERAL_BAD_REQUEST,
  type ApiErrorCode,
} from '@veltra/api/errorCodes'
import { intendedBeneficiaryEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useConstCallback } from '@veltra/design/hooks'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { getDisplayAccount } from '@veltra/funding/details/displayNames'
import { explainRefusal } from '@veltra/funding/explainRefusal'
import { useLeaveWhenVoid } from '@veltra/funding/flow/useLeaveWhenVoid'
import { useSubmitFunding } from '@veltra/funding/flow/useSubmitFunding'
import { FundingMode } from '@veltra/funding/fundingMode'
import { BITCOIN_LIGHTNING_NETWORK } from '@veltra/funding/methodNames'
import { useFundingSDKFeatureFlagTyped } from '@veltra/funding/sdk/flags'
import {
  createWithdrawal,
  loadWithdrawalMethods,
  loadWithdrawalStatus,
  setWithdrawalError,
  type WithdrawalOrder,
} from '@veltra/funding/withdrawals/actions'
import { useIsWithdrawalsOrchestrationEnabled } from '@veltra/funding/withdrawals/orchestration'
import {
  lastWithdrawalIdSelector,
  withdrawalOutcomeSelector,
  withdrawalProcessingTimeForMethodSelector,
} from '@veltra/funding/withdrawals/selectors'
import { withdrawTfaMethodSelector } from '@veltra/funding/withdrawals/withdrawTfaMethodSelector'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { showRetryDialog } from '@veltra/onboarding/showRetryDialog'
import { showDialog } from '@veltra/platform/dialogs'
import { useDecodedRequest } from '../lightning/useDecodedRequest'
import { isExpired } from '../lightning/withdrawalRequestValidationMessage'
import { useWithdrawalFigures } from '../useWithdrawalFigures'
import { useWithdrawalMethod } from '../useWithdrawalMethod'
import { useIsDestinationReplaced } from './useIsDestinationReplaced'

const REASONS: Readonly<Record<string, string>> = {
  [API_FUNDING_FUNDING_METHOD_IS_STALE.value]: 'Funding.withdrawalFeeStale',
  [API_FUNDING_ADDRESS_REPLACED.value]: API_FUNDING_ADDRESS_REPLACED.value,
}

/** Gives what tells why a withdrawal was refused, and leaves the review. */
const useTellRefusal = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const leave = useLeaveScreen()
  const isTold = useRef(false)
  return async (code: ApiErrorCode, retry: () => void, reason = REASONS[code.value]) => {
    if (isTold.current) return
    const title = t('Funding.withdrawalFailedAlertTitle')
    // What had to be known before anything was sent.
    if (code === API_CONNECTION_ERROR) {
      if (await showRetryDialog({ title, message: t('Funding.withdrawalNoAnswer') })) retry()
      return
    }
    isTold.current = true
    await showDialog({
      title,
      message: reason ? t(reason) : explainRefusal(code, 'Funding.withdrawalFailedAlertDescription'),
      buttons: [{ text: t('Funding.withdrawalFailedAlertAction'), style: 'cancel' }],
      cancelable: true,
    })
    dispatch(setWithdrawalError())
    leave()
  }
}

/** What the user checks, and what is sent of it. */
export const useWithdrawalReview = () => {
  const params = useParams<Routes.WithdrawalConfirmation>()
  const { assetId, address, metadata } = params
  // A number may come as "1e-7", which nobody can read.
  const amount = String(new NumberValue(params.amount))
  const dispatch = useDispatch()
  const { resetTo } = useNavigation()
  const method = useWithdrawalMethod(assetId, address)
  const { isFiat, figures, feeToken, isLoading } = useWithdrawalFigures({ assetId, amount, method })
  const isOrchestrated = useIsWithdrawalsOrchestrationEnabled(isFiat)
  const isPinned = useFundingSDKFeatureFlagTyped('enableFeePinning') === true && !isFiat
  const isBeneficiaryAsked = useSelector(intendedBeneficiaryEnabledSelector)
  const processingTime = useParameterizedSelector(withdrawalProcessingTimeForMethodSelector, {
    method: method?.name ?? '',
  })
  const formatter = useParameterizedSelector(AssetFormatter, {
    assetId,
    decimalPrecision: 'funding_decimals',
  })
  const tellRefusal = useTellRefusal()
  const referenceId = useSelector(lastWithdrawalIdSelector)

  const order: WithdrawalOrder = {
    asset: assetId,
    amount,
    name: address.id,
    fee_included: isFiat,
    method: method?.name ?? '',
    destination: address,
    needs_activation: method?.needs_activation,
    ...(isBeneficiaryAsked && metadata && { meta: metadata }),
    ...(isPinned && { fee_token: feeToken }),
    ...(isOrchestrated && { withdrawal_orchestration: true }),
  }
  const isLightning = method?.name === BITCOIN_LIGHTNING_NETWORK
  const { known } = useDecodedRequest(String(address.info.address ?? ''), isLightning)
  /** Its time may run out while the user looks at it. */
  const getFaultOfInvoice = () =>
    known && isExpired(known) ? 'Funding.bitcoinLightning.withdrawValidation.expired' : undefined

  /** The fee may change while the user enters the second factor. */
  const confirmed = useRef(order)
  const netAmount = figures && String(figures.netAmount)
  const fee = figures && String(figures.feeAmount)
  const { isOver, isSending, isBusy, confirm } = useSubmitFunding({
    mode: FundingMode.Withdraw,
    asset: assetId,
    protection: useSelector(withdrawTfaMethodSelector),
    type: createWithdrawal.type,
    outcome: useSelector(withdrawalOutcomeSelector),
    send: otp => {
      trackEvent('Withdrawal Confirmed', { amount: Number(amount), assetId, method: address.method, fee })
      dispatch(createWithdrawal({ ...confirmed.current, ...(otp && { otp }) }))
    },
    reset: () => dispatch(setWithdrawalError()),
    onAccepted: () => {
      trackEvent('Withdrawal Success', { assetId, amount: params.amount, method: method?.name })
      // While the fee of a coin is asked for anew, what arrives is still as it was entered.
      const arriving = formatter.format(netAmount ?? amount)
      resetTo(Routes.WithdrawalSuccess, { ...params, amount: arriving, referenceId })
    },
    onRefused: code => {
      // The form, to which the user goes back, has to show the new fee, or the limit, which follows the price.
      if (code === API_FUNDING_FUNDING_METHOD_IS_STALE) dispatch(loadWithdrawalMethods(assetId, true))
      if (code === API_FUNDING_LIMIT_AMOUNT_TOO_LARGE) dispatch(loadWithdrawalStatus(assetId, true))
      // The dialog hides what the fee may have become since.
      void tellRefusal(code, confirm, getFaultOfInvoice())
    },
  })
  const confirmShown = useConstCallback(() => {
    const fault = getFaultOfInvoice()
    if (fault) return void tellRefusal(API_GENERAL_BAD_REQUEST, confirm, fault)
    confirmed.current = order
    confirm()
  })

  const isReplaced = useIsDestinationReplaced(assetId, address)
  useLeaveWhenVoid(isReplaced && !isSending && !isOver)

  const { info } = address
  const readText = (field: string) => (info[field] ? String(info[field]) : undefined)
  return {
    isOver,
    isSending,
    method,
    isFiat,
    isLoading,
    amount,
    netAmount,
    fee,
    total: figures && String(figures.totalAmount),
    addressName: address.id,
    address: isFiat
      ? getDisplayAccount(readText('account') ?? readText('iban') ?? '')
      : (readText('address') ?? ''),
    ...(!isFiat && { tag: readText('tag'), memo: readText('memo') }),
    network: method?.withdrawal_network_info?.network,
    processingTime,
    isConfirmLoading: isBusy,
    // Nobody confirms what they haven't seen.
    isConfirmDisabled: !figures || isReplaced,
    onConfirm: confirmShown,
  }
}
