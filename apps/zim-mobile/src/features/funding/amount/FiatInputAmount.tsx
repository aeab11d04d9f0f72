import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useAmountError } from '@veltra/common-components/hooks/useAmountError'
import { InputAmountView, type AmountInfo } from '@veltra/common-components/input-amount'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { SepaInfo } from '@veltra/funding/components/SepaInfo'
import { useDayLimit } from '@veltra/funding/dayLimit'
import { loadingDepositLimitsSelector } from '@veltra/funding/deposits/selectors'
import { useDayLimitError } from '@veltra/funding/useDayLimitError'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { usePaymentDraft } from './usePaymentDraft'
import { usePaymentLimits } from './usePaymentLimits'

const TEXTS = 'Funding.plaid.depositAmount'

/** Gives what draws an amount beside the name of its currency, and what writes the number alone. */
const useAmountText = (assetId: string) => {
  const { formatter, getFormattedValue } = useGetFormattedValueAndCommonName({
    assetId,
    decimalPrecision: 'display_decimals',
  })
  const draw = (amount: number | string, mark = '') => (
    <ZimTextDuo
      primaryText={`${mark}${getFormattedValue(amount)}`}
      secondaryText={getCommonAssetName(assetId)}
    />
  )
  return { formatter, draw }
}

/** What the account may still deposit today. */
const useDayRow = (assetName: string): AmountInfo | undefined => {
  const loading = useParameterizedSelector(loadingDepositLimitsSelector, { assetName })
  const { left = 0, toldIn, tell } = useDayLimit(assetName)
  const { draw } = useAmountText(toldIn)
  if (!loading && left <= 0) return undefined
  return [`${TEXTS}.dailyDepositLimit`, draw(String(tell(left))), { loading }]
}

/** Asks how much is to come from the bank that was chosen, and how fast. */
export const FiatInputAmount = () => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const params = useParams<Routes.FiatInputAmount>()
  const { assetId } = params
  const draft = usePaymentDraft(params)
  const { amount, isInstant } = draft
  const limits = usePaymentLimits(assetId)
  const dayRow = useDayRow(assetId)
  const { formatter, draw } = useAmountText(assetId)

  const maximum = draft.instantMaximum ?? (Number(limits.maximum) || undefined)
  const ofDay = useDayLimitError(assetId, amount)
  const ofPayment = useAmountError({
    assetId,
    amount,
    maxNumber: String(maximum ?? ''),
    minNumber: String(limits.minimum ?? 1),
    numFormatter: formatter,
  })
  const errorText = ofPayment ?? ofDay
  useEffect(() => {
    if (errorText) trackEvent('Plaid: Input amount error', { error: errorText, assetId })
  }, [errorText, assetId])

  const maximumRow: AmountInfo | undefined =
    maximum === undefined ? undefined : [`${TEXTS}.depositLimit`, draw(maximum)]
  const infoList = [
    // The star leads to what is said of instant payments below.
    [`${TEXTS}.fees`, draw(0, isInstant ? '* ' : '')] satisfies AmountInfo,
    maximumRow,
    dayRow,
  ].filter(row => row !== undefined)

  const review = () => {
    const payment = { amount: Number(amount), assetId }
    trackEvent('Plaid: Input amount', payment)
    navigate(Routes.PlaidConfirmation, { ...params, ...payment, isSepaInstant: isInstant })
  }
  return (
    <InputAmountView
      asset={getCommonAssetName(assetId)}
      descriptionKey="Funding.deposit"
      amount={amount}
      setAmount={draft.setAmount}
      errorText={errorText}
      reviewPressDisabled={!!errorText}
      reviewLoading={limits.isLoading || dayRow?.[2]?.loading}
      infoList={infoList}
      onBack={() => {
        trackEvent('Plaid: Input amount cancel', { assetId })
        goBack()
      }}
      onReviewPress={review}
    >
      {isInstant && <Text tone="neutral">{t('Funding.plaid.BANK_FEES_DISCLAIMER')}</Text>}
      {draft.isInstantOffered && (
        <SepaInfo
          isInstant={isInstant}
          onPress={() => navigate(Routes.PlaidSepaTypePanel, { onSelect: draft.chooseInstant })}
        />
      )}
    </InputAmountView>
  )
}
