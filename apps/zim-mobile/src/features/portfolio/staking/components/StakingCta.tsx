import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { isStakingButtonsAvailableSelector } from '@veltra/earn/availability'
import { FundingStakingButtons } from '@veltra/funding/FundingStakingButtons'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

export const StakingCta = () => {
  const { navigate } = useNavigation()
  const mayStake = useSelector(isStakingButtonsAvailableSelector)
  const stake = () => {
    trackEvent('Stake Pressed')
    navigate(Routes.Staking)
  }
  return mayStake && <FundingStakingButtons onStakingPress={stake} spacingTop={7} spacingBottom={5} />
}
