import { useTranslation } from 'react-i18next'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Bank } from '@veltra/design/icons/Bank'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { FundingMethodItem } from '@veltra/funding/components/FundingMethodItem'
import { depositMethodSelector } from '@veltra/funding/deposits/selectors'
import { FundingMode } from '@veltra/funding/fundingMode'
import { INTERAC_E_TRANSFER_METHOD_NAME } from '@veltra/funding/methodNames'
import { useFundInteracPress } from '@veltra/funding/start/shortcuts'
import { useDepositLimitText } from '@veltra/funding/useDepositLimitText'
import { withdrawalMethodByNameSelector } from '@veltra/funding/withdrawals/selectors'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useVerifiedPress } from '../hooks/useVerifiedPress'
import type { MethodRowProps } from './MethodRowProps'

const TEXTS = 'Funding.interac.selectFundingMethod'
const INTERAC = 'Interac'

const readNumber = (amount?: string) => (amount ? Number(amount) : undefined)

const Deposit = ({ assetId, isUnavailable, ...choice }: MethodRowProps) => {
  const { t } = useTranslation()
  const method = useParameterizedSelector(depositMethodSelector, {
    assetName: assetId,
    method: INTERAC_E_TRANSFER_METHOD_NAME,
  })
  const { limitText } = useDepositLimitText(assetId, {
    max: readNumber(method?.limits?.maximum),
    periodHours: 0,
    defaultToFormattedLimit: true,
  })
  return (
    <FundingMethodItem
      icon={Bank}
      title={t('Funding.interac.displayName')}
      description={t(`${TEXTS}.deposit.description`)}
      waitingTime={t(`${TEXTS}.deposit.listItems.waitingTime`)}
      fee={t(`${TEXTS}.deposit.listItems.fees`, {
        percentage: formatPercentage(Number(method?.fee_percentage ?? 0), false, true),
      })}
      limit={limitText}
      isUnavailable={isUnavailable}
      {...useVerifiedPress({
        ...choice,
        assetId,
        event: 'Deposit Method: Interac',
        depositMethod: INTERAC,
        start: useFundInteracPress({ assetId }),
      })}
    />
  )
}

const Withdrawal = ({ assetId }: MethodRowProps) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const type = FundingMode.Withdraw
  const method = useParameterizedSelector(withdrawalMethodByNameSelector, {
    assetName: assetId,
    method: INTERAC_E_TRANSFER_METHOD_NAME,
  })
  const { getFormattedValueAndCommonName } = useGetFormattedValueAndCommonName({ assetId })
  const withdraw = () => {
    trackEvent('Withdrawal Method: Interac', { method: INTERAC, assetId, location: 'funding flow' })
    navigate(Routes.Funding, { screen: Routes.InteracInputAmount, params: { assetId, method, type } })
  }
  return (
    <FundingMethodItem
      icon={Bank}
      title={t('Funding.interac.displayName')}
      description={t(`${TEXTS}.withdrawal.description`)}
      waitingTime={t(`${TEXTS}.withdrawal.listItems.waitingTime`)}
      fee={t(`${TEXTS}.withdrawal.listItems.fees`, {
        amount: getFormattedValueAndCommonName(method?.fee ?? 0),
      })}
      onPress={withdraw}
    />
  )
}

/** By e-mail, from or to a bank in Canada. */
export const InteracFundingMethod = (props: MethodRowProps) =>
  props.type === FundingMode.Deposit ? <Deposit {...props} /> : <Withdrawal {...props} />
