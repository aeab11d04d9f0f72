import type { TFunction } from 'i18next'
import { useTranslation } from 'react-i18next'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { formatDuration } from '@veltra/app-shared/formatting/formatDuration'
import { withPercentSign } from '@veltra/app-shared/formatting/numberFormatter'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { earnAllocationByStrategyId } from './selectors'
import { earnApyString, isStrategyOnChain } from './strategies'
import * as terms from './terms'

export interface StakingInfo {
  /** The key of its text. */
  label: string
  value: string
  tone?: 'positive'
}

const getPeriodLabel = (strategy: EarnStrategy) => {
  if (terms.isStrategyBonded(strategy)) return 'Staking.unbondingPeriod'
  return isStrategyOnChain(strategy) ? 'Staking.unstakingPeriod' : 'Staking.optOutPeriod'
}

/** How long it takes to get out. */
export const describePeriod = (
  t: TFunction,
  strategy: EarnStrategy,
  days: number | string = terms.getUnbondingDays(strategy),
): StakingInfo => ({
  label: getPeriodLabel(strategy),
  value:
    terms.isStrategyBonded(strategy) || terms.isStrategyFlexible(strategy)
      ? t(`Staking.${terms.unstakingPeriodTranslation(strategy)}`, {
          days,
          count: terms.getUnbondingDays(strategy),
        })
      : DISPLAY_NULL_NUMBER,
})

export const describeApr = (strategy: EarnStrategy): StakingInfo => ({
  label: 'Staking.rewardsPerYear',
  value: withPercentSign(earnApyString(strategy)),
  tone: 'positive',
})

/** What a strategy pays, when it begins to, and how long it takes to get out. */
export const describeTerms = (t: TFunction, strategy: EarnStrategy): readonly StakingInfo[] => {
  const bonding = terms.getBondingDuration(strategy)
  return [
    describeApr(strategy),
    ...(bonding
      ? [{ label: 'Staking.bondingPeriod', value: formatDuration(bonding, { useCeiling: false }) }]
      : []),
    describePeriod(t, strategy),
  ]
}

/** What a user should know of a strategy. The amount is one that is about to be added. */
export const useStakingInfoList = (
  strategy: EarnStrategy,
  amount?: string,
  estimatedReward?: string,
): readonly StakingInfo[] => {
  const { t } = useTranslation()
  const allocation = useParameterizedSelector(earnAllocationByStrategyId, { strategyId: strategy.id })
  const { getFormattedValueAndCommonName } = useGetFormattedValueAndCommonName({ assetId: strategy.asset })
  const periodEnd = allocation?.payout?.period_end
  const reward =
    estimatedReward === undefined
      ? terms.getEstimatedNextReward({ ...strategy, allocation }, amount)
      : Number(estimatedReward)

  const rows: (StakingInfo | false | undefined | null | '')[] = [
    ...describeTerms(t, strategy),
    {
      label: 'Shared.type',
      value: t(isStrategyOnChain(strategy) ? 'Portfolio.staking' : 'Portfolio.offChain'),
    },
    {
      label: 'Staking.rewardInterval',
      value: terms.rewardIntervalPayoutString(terms.getNumberOfPayoutsPerWeek(strategy)),
    },
    periodEnd && {
      label: 'Staking.nextRewardDate',
      value: t('DATE_SHORT', { val: new Date(periodEnd) }),
    },
    !!reward && { label: 'Staking.estimatedNextReward', value: getFormattedValueAndCommonName(reward) },
  ]
  return rows.filter(row => !!row)
}
