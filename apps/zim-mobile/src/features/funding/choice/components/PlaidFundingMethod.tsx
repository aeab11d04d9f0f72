import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { newExpressTierLimitsEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { LogoPlaid } from '@veltra/design/icons/LogoPlaid'
import { FundingMethodItem } from '@veltra/funding/components/FundingMethodItem'
import { FundingMode } from '@veltra/funding/fundingMode'
import { plaidLimitsSelector } from '@veltra/funding/plaidUS/selectors'
import { describeDynamicDepositLimit } from '@veltra/funding/remainingLimits'
import { useFundPlaidPress } from '@veltra/funding/start/shortcuts'
import { useDepositLimitText } from '@veltra/funding/useDepositLimitText'
import { useVerifiedPress } from '../hooks/useVerifiedPress'
import type { MethodRowProps } from './MethodRowProps'

const SPEEDS: Readonly<Record<string, string>> = { EUR: 'speedEU', GBP: 'speedGB' }

/** From a linked bank. */
export const PlaidFundingMethod = ({ assetId, isUnavailable, ...choice }: MethodRowProps) => {
  const { t } = useTranslation()
  const fundByPlaid = useFundPlaidPress()
  const isDollar = assetId === 'USD'
  const ofUSA = useSelector(plaidLimitsSelector)?.depositLimits
  const { maxPerDeposit, rolling } = (isDollar && ofUSA) || {}
  const { limitText } = useDepositLimitText(assetId, {
    expressTierWeeklyLimitsEnabled: useSelector(newExpressTierLimitsEnabledSelector),
    ...describeDynamicDepositLimit({
      maxPerDeposit,
      rollingMax: rolling?.max,
      rollingUsed: rolling?.used,
      periodHours: rolling?.periodHours,
    }),
    defaultToFormattedLimit: true,
  })
  return (
    <FundingMethodItem
      icon={LogoPlaid}
      title={t(`Funding.plaid.fundDirectlyTitle${isDollar ? 'USD' : ''}`)}
      description={t(`Funding.plaid.fundDirectlyDescription${isDollar ? 'Usd' : ''}`)}
      waitingTime={t(`Funding.plaid.depositMethod.listItems.${SPEEDS[assetId] ?? 'speedUS'}`)}
      fee={t('Shared.noFees')}
      limit={limitText}
      isUnavailable={isUnavailable}
      {...useVerifiedPress({
        ...choice,
        assetId,
        event: 'Deposit Method: Fund directly',
        depositMethod: 'Plaid',
        start: () => fundByPlaid({ assetId, type: FundingMode.Deposit }),
      })}
    />
  )
}
