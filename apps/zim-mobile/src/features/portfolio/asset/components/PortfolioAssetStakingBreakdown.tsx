import { useSelector } from 'react-redux'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isAccreditedInvestorSelector } from '@veltra/user-account/identity'
import { BalanceLoadingRow } from '../../components/rows/BalanceLoadingRow'
import { SectionSlice } from '../../components/SectionSlice'
import { StakingAllocationRow } from '../../staking/components/StakingAllocationRow'
import { useStakingBalancesOrderForAsset } from '../../staking/hooks/useStakingBalancesOrderForAsset'
import { StakeButton } from './StakeButton'

interface PortfolioAssetStakingBreakdownProps {
  assetId: string
  strategy: EarnStrategy
  hasMultipleTerms: boolean
  isLoading: boolean
}

const SKELETONS = ['first', 'second']

/** What the user has allocated of the asset, and the way to allocate more. */
export const PortfolioAssetStakingBreakdown = ({
  isLoading,
  ...props
}: PortfolioAssetStakingBreakdownProps) => {
  const { navigate } = useNavigation()
  const balances = useStakingBalancesOrderForAsset(props.assetId)
  const mayStake = !useSelector(isAccreditedInvestorSelector)
  const rows = isLoading
    ? SKELETONS.map(key => ({ key, row: <BalanceLoadingRow /> }))
    : balances.map(({ strategyId, assetId, balance, reward, unbondingSeconds }, index) => ({
        key: strategyId,
        row: (
          <StakingAllocationRow
            assetId={assetId}
            totalAssetBalance={Number(balance)}
            reward={reward}
            unbondingSeconds={unbondingSeconds}
            index={index}
            isLast={index === balances.length - 1}
            onPress={() => navigate(Routes.StakedAssetPanel, { strategyId })}
          />
        ),
      }))
  return (
    <>
      {rows.map(({ key, row }, index) => (
        <SectionSlice key={key} isLast={!mayStake && index === rows.length - 1}>
          {row}
        </SectionSlice>
      ))}
      {mayStake && <StakeButton {...props} />}
    </>
  )
}
