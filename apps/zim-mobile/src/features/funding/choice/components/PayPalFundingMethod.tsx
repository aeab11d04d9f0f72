import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { newExpressTierLimitsEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { LogoPaypal } from '@veltra/design/icons/LogoPaypal'
import { FundingMethodItem } from '@veltra/funding/components/FundingMethodItem'
import { payPalFeeSelector, payPalLimitsSelector } from '@veltra/funding/payPal/selectors'
import { usePayPalFeeString } from '@veltra/funding/payPal/usePayPalFeeString'
import { describeDynamicDepositLimit } from '@veltra/funding/remainingLimits'
import { useFundPayPalPress } from '@veltra/funding/start/shortcuts'
import { useDepositLimitText } from '@veltra/funding/useDepositLimitText'
import { useVerifiedPress } from '../hooks/useVerifiedPress'
import type { MethodRowProps } from './MethodRowProps'

export const PayPalFundingMethod = ({ assetId, isUnavailable, ...choice }: MethodRowProps) => {
  const { t } = useTranslation()
  const fundByPayPal = useFundPayPalPress()
  const fee = usePayPalFeeString(assetId)
  const isFree = useSelector(payPalFeeSelector).type === 'zeroOrUndefined'
  const { max_per_deposit, rolling } = useSelector(payPalLimitsSelector)?.deposit_limit ?? {}
  const { limitText } = useDepositLimitText(assetId, {
    expressTierWeeklyLimitsEnabled: useSelector(newExpressTierLimitsEnabledSelector),
    ...describeDynamicDepositLimit({
      maxPerDeposit: max_per_deposit,
      rollingMax: rolling?.max,
      rollingUsed: rolling?.used,
      periodHours: rolling?.period_hours,
    }),
    defaultToFormattedLimit: true,
  })
  return (
    <FundingMethodItem
      icon={LogoPaypal}
      title={t('Funding.paypal.depositMethod.title')}
      description={t('Funding.paypal.depositMethod.description')}
      waitingTime={t('Shared.instant')}
      fee={isFree ? fee : t('Funding.paypal.depositMethod.fee', { fee })}
      limit={limitText}
      isUnavailable={isUnavailable}
      {...useVerifiedPress({
        ...choice,
        assetId,
        event: 'Deposit Method: PayPal',
        depositMethod: 'PayPal',
        start: () => fundByPayPal(assetId),
      })}
    />
  )
}
