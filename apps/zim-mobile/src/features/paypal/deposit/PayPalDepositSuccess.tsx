import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { SuccessView } from '@veltra/common-components/transfer-views'
import { Text } from '@veltra/design/text'
import { useShowBalance } from '@veltra/funding/results/useShowBalance'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { accountIibanSelector } from '@veltra/user-account/identity'

/** PayPal has been asked for the money; the stack holds nothing else, so nobody gets back into the deposit. */
export const PayPalDepositSuccess = () => {
  const { t } = useTranslation()
  const { assetId, amount, formattedAmount } = useParams<Routes.PayPalDepositSuccess>()
  const paymentReference = useSelector(accountIibanSelector)
  useEffectOnce(() =>
    trackEvent('PayPal: Deposit success view', {
      assetId,
      amount,
      ...(paymentReference && { paymentReference }),
    }),
  )

  const showBalance = useShowBalance(assetId)
  return (
    <SuccessView
      assetId={assetId}
      amount={formattedAmount}
      title={t('Funding.depositInitiated')}
      body={
        <Text tone="neutral" textAlign="center">
          {t('Funding.depositFundsProcessed')}
        </Text>
      }
      onClose={showBalance}
    />
  )
}
