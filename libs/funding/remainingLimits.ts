import type { AccountLimits } from '@veltra/api/operations/fundingRecords'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { NumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { DEFAULT_QUOTE_CURRENCY } from '@veltra/market-data/constants'
import { readDecimal, smallest } from './methods/decimals'

type Limits = Pick<AccountLimits, 'limit' | 'used'>

const createRemaining =
  (period: 'daily' | 'monthly') =>
  ({ limit, used }: Limits): number | undefined => {
    const most = limit?.[period]
    const moved = used?.[period]
    if (most !== undefined && moved !== undefined) return new NumberValue(most).subtract(moved).toNumber()
    return limit?.limit === undefined ? undefined : Number(limit.limit)
  }

/** What may still be deposited, in US dollars. It may be negative. */
export const dailyRemainingUsd = createRemaining('daily')
export const monthlyRemainingUsd = createRemaining('monthly')
/** All that may be deposited in a week. */
export const weeklyRemainingUsd = ({ limit }: Limits) =>
  limit?.weekly === undefined ? undefined : Number(limit.weekly)

/** The most that can be withdrawn now, fee included; absent where no limit is named. */
export const mostToWithdraw = ({ limit, remaining }: AccountLimits) => {
  const { daily, weekly, monthly } = remaining ?? {}
  return smallest(...[limit?.limit, limit?.maximum, daily, weekly, monthly].map(readDecimal))
}

type Formatter = Pick<NumberFormatter, 'formatToParts'>

const write = (formatter: Formatter, amount: number) =>
  `${formatter.formatToParts(amount).formattedValue} ${DEFAULT_QUOTE_CURRENCY}`

/** "1,000.00 USD"; nothing when there is no limit, or nothing left of it. */
const createLimitText =
  (getRemaining: (limits: Limits) => number | undefined) => (formatter: Formatter, limits?: Limits) => {
    const remaining = limits && getRemaining(limits)
    return remaining ? write(formatter, remaining) : undefined
  }

export const getDailyLimit = createLimitText(dailyRemainingUsd)
export const getMonthlyLimit = createLimitText(monthlyRemainingUsd)
export const getWeeklyLimit = (formatter: Formatter, limits?: Limits) =>
  limits?.limit?.weekly ? write(formatter, Number(limits.limit.weekly)) : undefined

type Amount = number | string | null

interface DynamicLimit {
  maxPerDeposit?: Amount
  rollingMax?: Amount
  rollingUsed?: Amount
}

/** The largest deposit that a linked account may make now: what one may have, and what is left for the time. */
export const getDynamicDepositLimit = ({ maxPerDeposit, rollingMax, rollingUsed }: DynamicLimit) => {
  const bounds = [
    maxPerDeposit === undefined ? [] : new NumberValue(maxPerDeposit || 0),
    rollingMax === undefined ? [] : new NumberValue(rollingMax || 0).subtract(rollingUsed || 0),
  ].flat()
  return bounds.length === 0 ? undefined : Math.min(...bounds.map(bound => bound.toNumber()))
}

/** The same for the list of methods, with the hours that it holds for: none where it is that of a single deposit. */
export const describeDynamicDepositLimit = (limit: DynamicLimit & { periodHours?: number }) => {
  const max = getDynamicDepositLimit(limit)
  const ofPeriod = getDynamicDepositLimit({ ...limit, maxPerDeposit: undefined })
  const isOfOneDeposit = max !== undefined && (ofPeriod === undefined || max < ofPeriod)
  const isRest = !isOfOneDeposit && Number(limit.rollingUsed) > 0
  return { max, periodHours: isOfOneDeposit ? 0 : limit.periodHours, isRest }
}
