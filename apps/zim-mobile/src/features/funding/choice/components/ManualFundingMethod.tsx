import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { newExpressTierLimitsEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Bank } from '@veltra/design/icons/Bank'
import { FundingMethodItem } from '@veltra/funding/components/FundingMethodItem'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useQulTransitionDate } from '@veltra/funding/start/qulTransition'
import { startFundingFlow } from '@veltra/funding/start/startFundingFlow'
import { useDepositLimitText } from '@veltra/funding/useDepositLimitText'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { EU_AND_UK_COUNTRY_CODES } from '../countries'
import type { MethodRowProps } from './MethodRowProps'

/** A transfer that the user makes at their bank, or that goes to it. */
export const ManualFundingMethod = ({ assetId, type, isUnavailable }: MethodRowProps) => {
  const { t } = useTranslation()
  const navigation = useNavigation()
  const qulTransitionDate = useQulTransitionDate()
  const isInEurope = EU_AND_UK_COUNTRY_CODES.includes(useSelector(accountProfileCountrySelector) ?? '')
  const { limitText } = useDepositLimitText(assetId, {
    expressTierWeeklyLimitsEnabled: useSelector(newExpressTierLimitsEnabledSelector),
    defaultToFormattedLimit: true,
  })
  const isDeposit = type === FundingMode.Deposit
  const start = () => {
    trackEvent(`${isDeposit ? 'Deposit' : 'Withdrawal'} Method: Fund manually`)
    startFundingFlow({ assetId, type, isFiat: true, navigation, qulTransitionDate })
  }
  return (
    <FundingMethodItem
      icon={Bank}
      title={t(`Funding.fundManually.title${isInEurope ? 'ForEUandUK' : ''}`)}
      description={t(`Funding.fundManually.${isDeposit ? 'deposit' : 'withdrawal'}Method.description`)}
      waitingTime={t('Funding.fundManually.depositMethod.listItems.speed')}
      fee={t('Funding.fundManually.depositMethod.listItems.fee')}
      // Which says nothing of withdrawals.
      limit={isDeposit ? limitText : undefined}
      isUnavailable={isUnavailable}
      onPress={start}
    />
  )
}
