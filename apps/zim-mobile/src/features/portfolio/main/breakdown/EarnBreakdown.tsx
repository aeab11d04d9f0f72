import { useSelector } from 'react-redux'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { isStakeRestrictedSelector, isStakingAvailableSelector } from '@veltra/earn/availability'
import { earnTotalRewardsSelector, portfolioBalanceEarnHasErrorSelector } from '@veltra/earn/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isAccreditedInvestorSelector } from '@veltra/user-account/identity'
import { AmountText, GainText } from './AmountText'
import { PortfolioBalanceRow } from './PortfolioBalanceRow'
import { PortfolioBreakdownWarning } from './PortfolioBreakdownWarning'

/** What the user has allocated to earn, and what it has brought. */
export const EarnBreakdown = ({ balance }: { balance?: number | null }) => {
  const { navigate } = useNavigation()
  const isRestricted = useSelector(isStakeRestrictedSelector)
  const isAvailable = useSelector(isStakingAvailableSelector)
  const isAccredited = useSelector(isAccreditedInvestorSelector)
  const hasError = useSelector(portfolioBalanceEarnHasErrorSelector)
  const rewards = useSelector(earnTotalRewardsSelector)
  if (isRestricted && !balance) return null

  const showsRewards = isAvailable && !hasError
  return (
    <PortfolioBalanceRow
      title={`Portfolio.breakdown.${isAccredited ? 'rewards' : 'staked'}`}
      total={hasError ? <PortfolioBreakdownWarning.Earn /> : <AmountText value={balance} />}
      variationLabel={showsRewards && 'Portfolio.breakdown.stakingVariation'}
      variationValue={showsRewards && <GainText value={rewards} withSign={false} />}
      isLoadingVariationValue={showsRewards && rewards === null}
      onPress={() => navigate(Routes.PortfolioStaking)}
      testID={addTestID('portfolioStakeAmount')}
    />
  )
}
