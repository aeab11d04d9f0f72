import { useSelector } from 'react-redux'
import { DepositsWithdrawalsEnabled } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { FundingStakingButtons } from '@veltra/funding/FundingStakingButtons'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** Brings money to the spot wallet, or takes it out. */
export const SpotCta = () => {
  const { navigate } = useNavigation()
  if (!useSelector(DepositsWithdrawalsEnabled)) return null
  const createPress = (event: string, type: 'deposit' | 'withdraw') => () => {
    trackEvent(event)
    navigate(Routes.Funding, { type })
  }
  return (
    <FundingStakingButtons
      spacingTop={7}
      spacingBottom={5}
      onDepositPress={createPress('Spot Deposit Pressed', 'deposit')}
      onWithdrawPress={createPress('Spot Withdraw Pressed', 'withdraw')}
    />
  )
}
