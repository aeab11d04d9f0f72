import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { ErrorState } from '@veltra/common-components/empty-states'
import { isStrategyOnChain } from '@veltra/earn/strategies'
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
  /** Nobody could tell so far what is allocated. It is asked for until it comes. */
  isMissing: boolean
}

const SKELETONS = ['first', 'second']

const Missing = ({ strategy }: Pick<PortfolioAssetStakingBreakdownProps, 'strategy'>) => {
  const { t } = useTranslation()
  const part = isStrategyOnChain(strategy) ? 'Staking' : 'OptInRewards'
  return <ErrorState copy={t(`Portfolio.errors.couldNotLoad${part}`)} spacing={5} />
}

/** What the user has allocated of the asset, and the way to allocate more. */
export const PortfolioAssetStakingBreakdown = ({
  isLoading,
  isMissing,
  ...props
}: PortfolioAssetStakingBreakdownProps) => {
  const { navigate } = useNavigation()
  const balances = useStakingBalancesOrderForAsset(props.assetId)
  const mayStake = !useSelector(isAccreditedInvestorSelector)
  const drawRows = () => {
    if (isLoading) return SKELETONS.map(key => ({ key, row: <BalanceLoadingRow /> }))
    if (isMissing) return [{ key: 'missing', row: <Missing strategy={props.strategy} /> }]
    return balances.map(({ strategyId, assetId, balance, reward, unbondingSeconds }, index) => ({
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
  }
  const rows = drawRows()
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
