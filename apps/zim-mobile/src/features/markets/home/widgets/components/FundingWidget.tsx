import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Button } from '@veltra/design/button'
import { ButtonRow } from '@veltra/design/button-group'
import { useStakingButton } from '@veltra/earn/useStakingButton'
import { useDepositButton, useWithdrawButton } from '@veltra/funding/fundingButtons'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { hasNoBalancesSelector } from '@veltra/portfolio/balances/selectors'
import { isFundingWidgetLoading } from '@veltra/portfolio/fundingWidget'
import { useIsWaiting } from '@veltra/portfolio/useIsWaiting'
import { FundingPlace } from '../../components/WidgetsPlace'

const useFundingButtons = () => {
  const { navigate } = useNavigation()
  const deposit = useDepositButton()
  const withdraw = useWithdrawButton()
  const staking = useStakingButton()
  const hasNoBalances = useSelector(hasNoBalancesSelector) === true
  // Whoever has nothing yet is led to the first deposit.
  const beginDeposit = () =>
    hasNoBalances ? navigate(Routes.Funding, { screen: Routes.FundNewVerifiedAccount }) : deposit.onPress()

  return [
    { type: 'Deposit', text: 'Funding.deposit', isShown: deposit.isEnabled, onPress: beginDeposit },
    { type: 'Earn', text: 'Staking.earn', isShown: staking.isVisible, onPress: staking.onPress },
    {
      type: 'Withdraw',
      text: 'Funding.withdraw',
      isShown: withdraw.isEnabled && !staking.isVisible,
      disabled: hasNoBalances,
      onPress: withdraw.onPress,
    },
  ].filter(({ isShown }) => isShown)
}

/** Leads to deposits and, where the user can earn, to that; else to withdrawals. */
export const FundingWidget = () => {
  const { t } = useTranslation()
  const buttons = useFundingButtons()
  const isLoading = useIsWaiting(isFundingWidgetLoading)
  if (isLoading) return <FundingPlace />
  if (buttons.length === 0) return null
  return (
    <ButtonRow spacingHorizontal={5} spacingTop={2} spacingBottom={3}>
      {buttons.map(({ type, text, disabled, onPress }) => (
        <Button
          key={type}
          size="lg"
          emphasis="medium"
          text={t(text)}
          disabled={disabled}
          onPress={() => {
            trackEvent('Home screen / Portfolio widget CTA clicked', { type })
            onPress()
          }}
        />
      ))}
    </ButtonRow>
  )
}
