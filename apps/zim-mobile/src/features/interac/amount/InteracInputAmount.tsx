import { useEffect, useState } from 'react'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { InputAmountView } from '@veltra/common-components/input-amount'
import { decimalDepositAmountSelector } from '@veltra/funding/depositDraft'
import { FundingMode } from '@veltra/funding/fundingMode'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { getMode, WAYS } from '../ways'
import { useInteracInputAmountError } from './useInteracInputAmountError'
import { useInteracInputAmountInfoList } from './useInteracInputAmountInfoList'
import { useInteracMethod } from './useInteracMethod'

/** How much comes or goes by Interac. */
export const InteracInputAmount = () => {
  const { navigate, goBack: back } = useNavigation()
  const { assetId, type = FundingMode.Deposit } = useParams<Routes.InteracInputAmount>()
  const method = useInteracMethod()
  const mode = method ? getMode(method) : type
  const { title, event } = WAYS[mode]
  const draft = useSelector(decimalDepositAmountSelector)
  const [amount, setAmount] = useState(Number(draft) === 0 ? '' : draft)
  const { formattedBalance, infoList = [] } = useInteracInputAmountInfoList(assetId, method)
  const { errorText, hint } = useInteracInputAmountError(amount, formattedBalance, assetId, method)

  useEffect(() => {
    if (errorText) trackEvent(`${event} Input Amount Error`, { error: errorText, assetId })
  }, [errorText, event, assetId])

  const fillMaximum = () => {
    setAmount(formattedBalance)
    trackEvent('Withdraw Max Amount Pressed', { asset: assetId })
  }
  return (
    <InputAmountView
      asset={getCommonAssetName(assetId)}
      descriptionKey={title}
      onBack={() => {
        trackEvent(`${event} Input Amount Cancel`, { assetId })
        back()
      }}
      amount={amount}
      setAmount={setAmount}
      onMaxPress={mode === FundingMode.Withdraw && formattedBalance ? fillMaximum : undefined}
      hint={hint}
      errorText={errorText}
      infoList={infoList}
      reviewButtonKey="Funding.review"
      reviewLoading={!method}
      reviewPressDisabled={!!errorText}
      onReviewPress={() => {
        if (method) navigate(Routes.InteracConfirmation, { assetId, amount: Number(amount), method })
      }}
    />
  )
}
