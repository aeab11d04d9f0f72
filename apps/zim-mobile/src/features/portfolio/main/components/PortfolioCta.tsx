import { memo } from 'react'
import { useSelector } from 'react-redux'
import { StakingEnabled } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useStakingButton } from '@veltra/earn/useStakingButton'
import { useDepositButton, useWithdrawButton } from '@veltra/funding/fundingButtons'
import { FundingStakingButtons, type FundingStakingButtonsProps } from '@veltra/funding/FundingStakingButtons'
import { isFuturesFTUERestrictedSelector, mayHaveFuturesAccountSelector } from '@veltra/futures/slice/access'
import { isFuturesRestrictedSelector, isFuturesTradingOfferedSelector } from '@veltra/market-data/futures'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { fundingStakingButtonsLoadingSelector } from '@veltra/portfolio/balances/variants'
import { useIsWaiting } from '@veltra/portfolio/useIsWaiting'

const OPENED_FROM = { openedFrom: 'portfolio transfer cta' }

/** Leads to a transfer between the spot and the futures wallet, or first to an account at the futures venue. */
const useTransferButton = () => {
  const { navigate } = useNavigation()
  const mayHaveAccount = useSelector(mayHaveFuturesAccountSelector)
  const isRestricted = useSelector(isFuturesFTUERestrictedSelector)
  const isOffered = !useSelector(isFuturesRestrictedSelector)
  const isEnabled = useSelector(isFuturesTradingOfferedSelector) && isOffered
  const onPress = () => {
    trackEvent('Transfer asset pressed')
    if (mayHaveAccount) return navigate(Routes.Transfer)
    trackEvent(isRestricted ? 'Futures Restricted opened' : 'Futures Get started opened', OPENED_FROM)
    navigate(isRestricted ? Routes.FuturesRestrictedPanel : Routes.FuturesFTUE)
  }
  return { isEnabled, onPress }
}

const track = (event: string, press: () => void) => () => {
  trackEvent(event)
  press()
}

/** What can be done with the portfolio. */
export const PortfolioCta = memo((props: FundingStakingButtonsProps) => {
  const deposit = useDepositButton()
  const withdraw = useWithdrawButton()
  const transfer = useTransferButton()
  const staking = useStakingButton()
  const isStakingEnabled = useSelector(StakingEnabled)
  const isLoading = useIsWaiting(fundingStakingButtonsLoadingSelector)
  if (!deposit.isEnabled && !withdraw.isEnabled && !isStakingEnabled && !transfer.isEnabled) return null

  return (
    <FundingStakingButtons
      onDepositPress={deposit.isEnabled ? track('Portfolio Deposit Pressed', deposit.onPress) : undefined}
      onWithdrawPress={withdraw.isEnabled ? track('Portfolio Withdraw Pressed', withdraw.onPress) : undefined}
      onTransferPress={transfer.isEnabled ? transfer.onPress : undefined}
      onStakingPress={
        staking.isVisible || isLoading ? track('Portfolio Stake Pressed', staking.onPress) : undefined
      }
      fundingLoading={isLoading}
      isLoading={isLoading}
      spacingTop={7}
      {...props}
    />
  )
})
