import type { Duration } from 'date-fns'
import i18next from 'i18next'
import type { EarnAllocation, EarnStrategy } from '@veltra/api/operations/earnRecords'
import { NumberValue } from '@veltra/framework/NumberValue'
import { getStrategiesCombinedAPR } from './apr'

type Terms = Pick<EarnStrategy, 'lock_type'>

const DAY = 86_400
const WEEK = 7 * DAY
const WEEKS_A_YEAR = 52
const DECIMALS = 20

const FLEXIBLE: readonly Terms['lock_type']['type'][] = ['flex', 'instant']

/** Whether what leaves the strategy can be used again at once. */
export const isStrategyFlexible = ({ lock_type }: Terms) => FLEXIBLE.includes(lock_type.type)

/** Whatever keeps the asset for a while counts, also if it is of a kind that is new. */
export const isStrategyBonded = ({ lock_type }: Terms) =>
  lock_type.type === 'bonded' ||
  (!isStrategyFlexible({ lock_type }) && Number(lock_type.unbonding_period) > 0)

const toSeconds = (period?: number | string | null) => (period === undefined ? null : Number(period ?? 0))

/** Until what leaves the strategy can be used again; null where there is no such period. */
export const getUnbondingSeconds = ({ lock_type }: Terms) => toSeconds(lock_type.unbonding_period)
export const getUnbondingDays = (strategy: Terms) => Math.round((getUnbondingSeconds(strategy) || 0) / DAY)

/** Until an amount earns; null where there is no such period. */
export const getBondingDays = ({ lock_type }: Terms) => {
  const seconds = toSeconds(lock_type.bonding_period)
  return seconds === null || Number.isNaN(seconds) ? null : Math.round(seconds / DAY)
}

const UNITS = [
  ['days', DAY],
  ['hours', 3600],
  ['minutes', 60],
] as const

/** How long it takes until an amount earns, in its largest unit; null when it earns at once. */
export const getBondingDuration = ({ lock_type }: Terms): Duration | null => {
  const seconds = toSeconds(lock_type.bonding_period)
  if (!seconds) return null
  const unit = UNITS.find(([, length]) => seconds > length)
  return unit ? { [unit[0]]: Math.round(seconds / unit[1]) } : { seconds }
}

/** The last part of the key of the text that says how long it takes to get out. */
export const unstakingPeriodTranslation = (strategy: Terms) =>
  isStrategyBonded(strategy) ? 'unstakeDays' : 'upTo10Minutes'

export const getNumberOfPayoutsPerWeek = (strategy?: Terms) => {
  const frequency = toSeconds(strategy?.lock_type.payout_frequency)
  return frequency === null ? undefined : WEEK / frequency
}

const PAYOUT_LABELS: Readonly<Partial<Record<number, string>>> = {
  1: 'Staking.weekly',
  2: 'Staking.twiceWeekly',
}

/** In words, for the intervals that have some. */
export const rewardIntervalPayoutString = (payoutsPerWeek = 0) => {
  const label = PAYOUT_LABELS[payoutsPerWeek]
  return label ? i18next.t(label) : '-'
}

type EstimatedStrategy = Pick<EarnStrategy, 'lock_type' | 'apr_estimate'>

/** What an amount is sure to earn until the next payout. */
const estimateReward = (strategy: EstimatedStrategy, amount: number | string) => {
  const { low } = getStrategiesCombinedAPR([strategy])
  const payouts = getNumberOfPayoutsPerWeek(strategy)
  if (!payouts || !Number.isFinite(payouts)) return 0
  return new NumberValue(low)
    .multiply(amount)
    .divide(new NumberValue(payouts).multiply(WEEKS_A_YEAR * 100), DECIMALS)
}

/** What the next payout brings for what is allocated, and for an amount that is added to it. */
export const getEstimatedNextReward = (
  strategy: EstimatedStrategy & { allocation?: Pick<EarnAllocation, 'amount_allocated' | 'payout'> },
  addedAmount: number | string = 0,
) => {
  const { allocation } = strategy
  const expected =
    allocation?.payout?.estimated_reward?.native ??
    estimateReward(strategy, allocation?.amount_allocated.total.native || 0)
  return new NumberValue(expected).add(estimateReward(strategy, addedAmount || 0)).toNumber()
}
