import { useSelector } from 'react-redux'
import {
  getCommonAssetName,
  isAssetUsableForParachainAuction,
  stakingRewardAsset,
} from '@veltra/api/assetNames'
import { Container } from '@veltra/design/container'
import {
  earnAllocationsUnbondingSelector,
  earnEarningBalancesSelector,
  getUnbondingBalance,
} from '@veltra/earn/selectors'
import {
  canStakeAssetSelector,
  earnStrategiesForAssetSelector,
  earnStrategiesSelector,
  isStrategyOnChain,
} from '@veltra/earn/strategies'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { RootState } from '@veltra/framework/state'
import { FundingStakingButtons } from '@veltra/funding/FundingStakingButtons'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import {
  AvailableSpotBalanceSelector,
  hasNoBalancesSelector,
  spotAssetBalanceSelector,
} from '@veltra/portfolio/balances/selectors'
import { parachainBalanceForAssetSelector } from '@veltra/portfolio/balances/variants'
import { useAssetActions } from '../hooks/useAssetActions'
import { BreakdownRow } from './BreakdownRow'
import { FuturesLabel } from './FuturesLabel'

interface PortfolioAssetBreakdownProps {
  assetId: string
  isFiat: boolean
  /** What is allocated and what orders hold is not known so far. */
  isLoading: boolean
  assetFuturesBalance?: number | null
  /** Between the wallets. */
  underWay?: number
}

/** Only the strategies tell how the asset earns. */
const earnLabelSelector = (state: RootState, asset: { assetName: string }) => {
  if (!earnStrategiesSelector(state)) return 'Portfolio.sources.earn'
  const [strategy] = earnStrategiesForAssetSelector(state, asset)
  return strategy && isStrategyOnChain(strategy) ? 'Portfolio.staked' : 'Portfolio.optedinBalance'
}

/** Where the asset sits, how much of it is free, and what can be done with it. */
export const PortfolioAssetBreakdown = ({
  assetId,
  isFiat,
  isLoading,
  assetFuturesBalance,
  underWay,
}: PortfolioAssetBreakdownProps) => {
  const asset = { assetName: assetId }
  const actions = useAssetActions({ assetId, isFiat })
  const spot = useParameterizedSelector(spotAssetBalanceSelector, asset)
  const available = useParameterizedSelector(AvailableSpotBalanceSelector, asset)
  const isSpotKnown = useSelector(hasNoBalancesSelector) !== null
  const earning = useSelector(earnEarningBalancesSelector)
  const unbonding = getUnbondingBalance(assetId, useSelector(earnAllocationsUnbondingSelector))
  const canStake = useParameterizedSelector(canStakeAssetSelector, asset)
  const earnLabel = useParameterizedSelector(earnLabelSelector, asset)
  const inAuctions = useParameterizedSelector(parachainBalanceForAssetSelector, { assetId })
  // With all decimals, as in the lists that lead here.
  const { getFormattedValue } = useGetFormattedValueAndCommonName({ assetId, isShort: true })
  const unit = getCommonAssetName(assetId)

  return (
    <>
      <FundingStakingButtons {...actions} spacingVertical={7} />
      <Container paddingSize="md" spacingHorizontal={3}>
        <BreakdownRow
          label="Portfolio.inSpot"
          value={isSpotKnown ? getFormattedValue(spot) : undefined}
          unit={unit}
        />
        {typeof assetFuturesBalance === 'number' && (
          <BreakdownRow label={<FuturesLabel />} value={getFormattedValue(assetFuturesBalance)} unit={unit} />
        )}
        {underWay !== undefined && (
          <BreakdownRow label="Portfolio.toFutures" value={getFormattedValue(underWay)} unit={unit} />
        )}
        {(canStake || !!earning?.[assetId]) && (
          <BreakdownRow
            label={earnLabel}
            value={earning ? getFormattedValue(earning[assetId] ?? 0) : undefined}
            unit={getCommonAssetName(stakingRewardAsset(assetId))}
            isLoading={isLoading}
          />
        )}
        {unbonding > 0 && (
          <BreakdownRow label="Transactions.Tag.unbonding" value={getFormattedValue(unbonding)} unit={unit} />
        )}
        {isAssetUsableForParachainAuction(assetId) && (
          <BreakdownRow
            label="Portfolio.inParachainAuction"
            value={isSpotKnown ? getFormattedValue(inAuctions) : undefined}
            unit={unit}
            isLoading={isLoading}
          />
        )}
        <BreakdownRow
          label="Portfolio.availableBalance"
          value={available === null ? undefined : getFormattedValue(available)}
          unit={unit}
          isLoading={isLoading}
        />
      </Container>
    </>
  )
}
