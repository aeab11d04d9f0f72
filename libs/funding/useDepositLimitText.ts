import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { localeSelector } from '@veltra/app-shared/appShared/selectors'
import { summarizePrice } from '@veltra/app-shared/formatting/numberFormatter'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { assetSelector } from '@veltra/market-data/assets/selectors'
import { useDayLimit } from './dayLimit'
import { loadingDepositLimitsSelector } from './deposits/selectors'

interface LimitTextOptions {
  /** The weekly limits of the express verification are in force. */
  expressTierWeeklyLimitsEnabled?: boolean
  /** What may be deposited within a period, counted in the asset. */
  max?: number
  /** 0 where the maximum is that of a single deposit. */
  periodHours?: number
  /** The maximum is what is left of that period. */
  isRest?: boolean
  /** Without a maximum of its own, the text tells what the account may still deposit. */
  defaultToFormattedLimit?: boolean
}

const HOURS_IN_A_DAY = 24
const TEXTS_BY_DAYS: Readonly<Record<number, string | undefined>> = {
  0: 'DEPOSITS.SINGLE_LIMIT',
  1: 'DEPOSITS.DAILY_LIMIT',
  7: 'DEPOSITS.WEEKLY_LIMIT',
  30: 'DEPOSITS.MONTHLY_LIMIT',
}

/** What is left of a day or week is no limit of each one. */
const LEFT = 'FUNDING.LIMITS.UP_TO_X'

const useWriteAmount = (assetName: string) => {
  const locale = useSelector(localeSelector)
  const asset = useParameterizedSelector(assetSelector, { assetName })
  // A limit that was lowered may have been exceeded before. Cents don't matter here: "$750.5" only looks odd.
  return (amount: number) =>
    summarizePrice(Math.floor(Math.max(0, amount)), locale, {
      asset: asset?.asset ?? assetName,
      isFiat: !asset?.virtual,
      maxFractions: 1,
      cuts: true,
    })
}

/** What the account may still deposit; nothing while its limits aren't known. */
const useAccountLimitText = (assetName: string, isWeeklyTold: boolean) => {
  const { t } = useTranslation()
  const { limit, used, left, toldIn, tell } = useDayLimit(assetName)
  const write = useWriteAmount(toldIn)
  if (left === undefined) return ''

  // The exchange counts the use of a week by its average day.
  const ofWeek = new NumberValue(limit?.weekly ?? 0).subtract(new NumberValue(used?.weekly ?? 0).multiply(7))
  const period = isWeeklyTold && ofWeek.eq(left) ? 'weekly' : 'daily'
  const isUsedUp = period === 'daily' && left <= 0 && Number(limit?.daily) > 0
  const amount = write(Number(tell((isUsedUp && limit?.daily) || left)))
  if (isUsedUp) return t('DEPOSITS.DAY_USED_UP', { amount })
  if (Number(used?.[period]) > 0) return t(LEFT, { amount })
  return t(period === 'weekly' ? 'DEPOSITS.WEEKLY_LIMIT' : 'DEPOSITS.DAILY_LIMIT', { amount })
}

/** How much of a currency can still be deposited: "Up to $4.6K daily". */
export const useDepositLimitText = (
  assetName: string,
  {
    expressTierWeeklyLimitsEnabled = false,
    max,
    periodHours,
    isRest = false,
    defaultToFormattedLimit = false,
  }: LimitTextOptions = {},
) => {
  const { t } = useTranslation()
  const write = useWriteAmount(assetName)
  const ofAccount = useAccountLimitText(assetName, expressTierWeeklyLimitsEnabled)
  const isLoading = useParameterizedSelector(loadingDepositLimitsSelector, { assetName })
  const { isBeyond } = useDayLimit(assetName)

  const getText = () => {
    if (max === undefined || periodHours === undefined) return defaultToFormattedLimit ? ofAccount : ''
    // The account may take less today than the method does.
    if (isBeyond(max)) return ofAccount
    const key = isRest ? LEFT : TEXTS_BY_DAYS[periodHours / HOURS_IN_A_DAY]
    return key ? t(key, { amount: write(max) }) : ofAccount
  }
  return { isLoading, limitText: getText() }
}
