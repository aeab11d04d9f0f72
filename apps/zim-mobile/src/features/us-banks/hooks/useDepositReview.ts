import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { getApiErrorCode, type ApiErrorCode } from '@veltra/api/errorCodes'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { useMoneyRequest } from '@veltra/common-components/hooks/useMoneyRequest'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { NumberValue } from '@veltra/framework/NumberValue'
import { loadAssetDepositMethods } from '@veltra/funding/deposits/actions'
import { explainRefusal } from '@veltra/funding/explainRefusal'
import { useLeaveWhenVoid } from '@veltra/funding/flow/useLeaveWhenVoid'
import { useSubmitFunding } from '@veltra/funding/flow/useSubmitFunding'
import { executePlaidUSDeposit, resetPlaidUSDeposit } from '@veltra/funding/plaidUS/actions'
import { plaidUSDepositOutcomeSelector } from '@veltra/funding/plaidUS/selectors'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useReviewedAccount } from './useReviewedAccount'

/** What the user checks, and what is sent of it. */
export const useDepositReview = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate, resetTo } = useNavigation()
  const { assetId, amount } = useParams<Routes.PlaidConfirmDeposit>()
  const { bank, account, isLinked } = useReviewedAccount()
  const { getFormattedValue, getFormattedValueAndCommonName } = useGetFormattedValueAndCommonName({
    assetId,
    decimalPrecision: 'funding_decimals',
  })
  const { institution_id: institutionId = '', institution_name: institutionName = '' } = bank ?? {}

  const showSuccess = () =>
    resetTo(Routes.PlaidNewDepositSuccess, {
      amount,
      assetId,
      formattedAmount: getFormattedValue(amount),
      infoList: [],
      institutionId,
      institutionName,
      customBodyI8n: 'Funding.plaid.plaidDepositSuccessBody',
    })
  const showError = ({ value: error }: ApiErrorCode) => {
    trackEvent('Plaid: Error', { assetId, institutionId, institutionName, amount, error })
    navigate(Routes.PlaidNewDepositError, { descriptioni18n: error })
    // The bank may have been removed elsewhere, or want a new sign-in.
    dispatch(loadAssetDepositMethods(assetId, true))
  }
  const request = useMoneyRequest(end => {
    if (end.name === 'refused') {
      return ToastService.show({
        tone: 'negative',
        title: t('Funding.plaid.depositRefused'),
        text: explainRefusal(getApiErrorCode(end.error), 'API_ERROR.FUNDING.PLAID_GENERIC'),
        about: executePlaidUSDeposit.type,
      })
    }
    // The search for a lost one tells by itself.
    if (end.name !== 'accepted') return
    const text = getFormattedValueAndCommonName(amount)
    ToastService.show({ tone: 'positive', title: t('Funding.depositInitiated'), text })
  })
  const { isOver, isSending, isBusy, confirm } = useSubmitFunding({
    asset: assetId,
    type: executePlaidUSDeposit.type,
    outcome: useSelector(plaidUSDepositOutcomeSelector),
    send: otp => {
      if (bank && account) {
        void request(tell => executePlaidUSDeposit(String(new NumberValue(amount)), bank, account, otp, tell))
      }
    },
    reset: () => dispatch(resetPlaidUSDeposit()),
    onAccepted: showSuccess,
    onRefused: showError,
  })
  useBlockScreenWhileLoading(isSending)

  useLeaveWhenVoid(!isLinked && !isSending)

  return {
    isOver,
    isSending,
    isBusy,
    bank,
    account,
    amount: getFormattedValueAndCommonName(amount),
    confirm: () => {
      if (isLinked) confirm()
    },
  }
}
