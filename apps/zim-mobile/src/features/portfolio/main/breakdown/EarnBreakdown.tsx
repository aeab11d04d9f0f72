import { useSelector } from 'react-redux'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { isStakeRestrictedSelector, mayHaveStakesSelector } from '@veltra/earn/availability'
import { earnTotalRewardsSelector, portfolioBalanceEarnHasErrorSelector } from '@veltra/earn/selectors'
import { getFigureStatus, type Figure } from '@veltra/framework/sum'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isAccreditedInvestorSelector } from '@veltra/user-account/identity'
import { GainText } from './AmountText'
import { PortfolioBalanceRow } from './PortfolioBalanceRow'
import { FigureText } from './PortfolioBreakdownWarning'

/** What the user has allocated to earn, and what it has brought. */
export const EarnBreakdown = ({ figure }: { figure: Figure }) => {
  const { navigate } = useNavigation()
  const isRestricted = useSelector(isStakeRestrictedSelector)
  const mayHaveStakes = useSelector(mayHaveStakesSelector)
  const isAccredited = useSelector(isAccreditedInvestorSelector)
  const rewards = useSelector(earnTotalRewardsSelector)
  const hasFailed = useSelector(portfolioBalanceEarnHasErrorSelector)
  if (isRestricted && !figure.value) return null
  return (
    <PortfolioBalanceRow
      title={`Portfolio.breakdown.${isAccredited ? 'rewards' : 'staked'}`}
      total={<FigureText figure={figure} part="Earn" />}
      variationLabel={mayHaveStakes && 'Portfolio.breakdown.stakingVariation'}
      variationValue={mayHaveStakes && <GainText value={rewards} withSign={false} isExact />}
      isLoadingMainValue={getFigureStatus(figure) === 'loading'}
      // They come later than the amount, such as after a change of the user's currency.
      isLoadingVariationValue={mayHaveStakes && rewards === null && !hasFailed}
      onPress={() => navigate(Routes.PortfolioStaking)}
      testID={addTestID('portfolioStakeAmount')}
    />
  )
}
