import type { AccountLimits } from '@veltra/api/operations/fundingRecords'
import { readDecimal, smallest } from './decimals'
import type { FundingMethodRecord, RollingLimits } from './types'

const PERIODS = ['daily', 'weekly', 'monthly', 'lifetime'] as const
const PERIOD_OF_HOURS: Readonly<Record<number, (typeof PERIODS)[number] | undefined>> = {
  24: 'daily',
  168: 'weekly',
  720: 'monthly',
}

/** Records come with names in either spelling. */
export const readEither = (record: unknown, ...names: readonly string[]): unknown => {
  if (typeof record !== 'object' || record === null) return undefined
  const name = names.find(it => it in record)
  return name && (record as Record<string, unknown>)[name]
}

const getFirstInformation = (method: FundingMethodRecord) =>
  Array.isArray(method.information) ? (method.information[0] as unknown) : undefined

/** What a provider says of the user's accounts with it. */
export const getMiscellaneous = (method: FundingMethodRecord) =>
  readEither(getFirstInformation(method), 'miscellaneous')

export const getMethodDepositLimits = (method: FundingMethodRecord) => {
  const limits = readEither(getMiscellaneous(method), 'depositLimits', 'deposit_limit')
  const rolling = readEither(limits, 'rolling')
  return {
    maxPerDeposit: readDecimal(readEither(limits, 'maxPerDeposit', 'max_per_deposit')),
    max: readDecimal(readEither(rolling, 'max')),
    used: readDecimal(readEither(rolling, 'used')),
    periodHours: Number(readEither(rolling, 'periodHours', 'period_hours')) || undefined,
  }
}

const readPeriods = (amounts: Partial<Record<string, unknown>> | undefined): RollingLimits | undefined =>
  amounts && Object.fromEntries(PERIODS.map(period => [period, readDecimal(amounts[period])]))

const placeInPeriod = (value: ReturnType<typeof readDecimal>, hours?: number): RollingLimits | undefined => {
  if (!value || !hours) return undefined
  const period = PERIOD_OF_HOURS[hours]
  return period ? { [period]: value } : { other: { value, periodHours: hours } }
}

const merge = (account?: RollingLimits, method?: RollingLimits): RollingLimits | undefined => {
  if (!account && !method) return undefined
  const periods = PERIODS.map(period => [period, smallest(account?.[period], method?.[period])])
  return { ...Object.fromEntries(periods), other: method?.other }
}

/** How much may be moved in a time, and what is left of it. The tighter of the account's and the method's limits binds. */
export const calculateRollingLimits = (method: FundingMethodRecord, limits?: AccountLimits) => {
  const { max, used, periodHours } = getMethodDepositLimits(method)
  const left = max && used && max.subtract(used)
  return {
    max: merge(readPeriods(limits?.limit), placeInPeriod(max?.isZero() ? undefined : max, periodHours)),
    remaining: merge(readPeriods(limits?.remaining), placeInPeriod(left, periodHours)),
  }
}
