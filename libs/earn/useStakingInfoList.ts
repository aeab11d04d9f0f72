import { useTranslation } from 'react-i18next'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { formatDuration } from '@veltra/app-shared/formatting/formatDuration'
import { useParameterizedSelector } from '@veltra/framework/hooks'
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

const PAYOUT_LABELS: Readonly<Record<number, string>> = { 1: 'Staking.weekly', 2: 'Staking.twiceWeekly' }

const getPeriodLabel = (strategy: EarnStrategy) => {
  if (terms.isStrategyBonded(strategy)) return 'Staking.unbondingPeriod'
  return isStrategyOnChain(strategy) ? 'Staking.unstakingPeriod' : 'Staking.optOutPeriod'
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
  const bonding = terms.getBondingDuration(strategy)
  const payoutLabel = PAYOUT_LABELS[terms.getNumberOfPayoutsPerWeek(strategy) ?? 0]
  const periodEnd = allocation?.payout?.period_end
  const reward =
    estimatedReward === undefined
      ? terms.getEstimatedNextReward({ ...strategy, allocation }, amount)
      : Number(estimatedReward)

  const rows: (StakingInfo | false | undefined | null | '')[] = [
    { label: 'Staking.rewardsPerYear', value: `${earnApyString(strategy)}%`, tone: 'positive' },
    bonding && { label: 'Staking.bondingPeriod', value: formatDuration(bonding) },
    {
      label: getPeriodLabel(strategy),
      value: t(`Staking.${terms.unstakingPeriodTranslation(strategy)}`, {
        days: terms.getUnbondingDays(strategy),
      }),
    },
    {
      label: 'Shared.type',
      value: t(isStrategyOnChain(strategy) ? 'Portfolio.staking' : 'Portfolio.offChain'),
    },
    { label: 'Staking.rewardInterval', value: payoutLabel ? t(payoutLabel) : '-' },
    periodEnd && {
      label: 'Staking.nextRewardDate',
      value: t('DATE_SHORT', { val: new Date(periodEnd) }),
    },
    !!reward && { label: 'Staking.estimatedNextReward', value: getFormattedValueAndCommonName(reward) },
  ]
  return rows.filter(row => !!row)
}
