import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { earnEarningBalancesSelector } from '@veltra/earn/selectors'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { loadDepositStatuses } from '@veltra/funding/deposits/actions'
import { depositStatusesSelector } from '@veltra/funding/deposits/selectors'
import { PLAID_US_METHOD_NAME } from '@veltra/funding/methodNames'
import { readDecimal } from '@veltra/funding/methods/decimals'
import { PAYPAL_HOLD_DAYS, PAYPAL_METHOD } from '@veltra/funding/payPal/actions'
import { plaidUSDynamicWithdrawalHoldDaysSelector } from '@veltra/funding/plaidUS/selectors'
import { mostToWithdraw } from '@veltra/funding/remainingLimits'
import { withdrawalLimitsForAssetSelector } from '@veltra/funding/withdrawals/selectors'
import { useBalanceFormatter } from '@veltra/order-form/useAmountFormatter'
import { allBalancesWithHistorySelector, freeSpotBalanceSelector } from './selectors'
import { useHeldByOrders } from './useHeldByOrders'

const DAY = 86_400
/** The one that lasts longest first. */
const PERIODS = ['monthly', 'weekly', 'daily'] as const

/**
 * For how many days the latest deposits can't be withdrawn, as those who have paid may still call them back. That goes for
 * what they were exchanged for, too.
 */
const holdDaysSelector = (state: RootState) => {
  const daysOf: Partial<Record<string, number>> = {
    [PAYPAL_METHOD]: PAYPAL_HOLD_DAYS,
    [PLAID_US_METHOD_NAME]: plaidUSDynamicWithdrawalHoldDaysSelector(state),
  }
  const age = (time: unknown) => getExchangeTime() / 1000 - Number(time)
  const holds = (depositStatusesSelector(state) ?? []).map(({ created_time, method = '' }) => {
    const days = daysOf[method] ?? 0
    // They count from its arrival, which may be a day later.
    return age(created_time) < (days + 1) * DAY ? days : 0
  })
  return Math.max(0, ...holds)
}

const hasDebtSelector = (state: RootState) =>
  Object.values(allBalancesWithHistorySelector(state)).some(({ balance }) => Number(balance) < 0)

/**
 * Why not all that the user has of an asset can be withdrawn: an `error` where not even the least can, for which so much is
 * `needed`, and a `hint` at what else holds money back. `most` is what can, where that is less.
 */
export const useWithdrawalHindrance = (assetId: string, needed: NumberInput = 0) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const ofAsset = { assetName: assetId }
  const balance = useParameterizedSelector(freeSpotBalanceSelector, ofAsset)
  const limits = useParameterizedSelector(withdrawalLimitsForAssetSelector, ofAsset) ?? {}
  const holdDays = useSelector(holdDaysSelector)
  const hasDebt = useSelector(hasDebtSelector)
  const heldByOrders = useHeldByOrders(assetId)
  const earning = useSelector(earnEarningBalancesSelector)?.[assetId] ?? 0
  const formatter = useBalanceFormatter(assetId)
  const write = (amount: NumberInput) => ({
    amount: `${formatter.format(String(amount))} ${getCommonAssetName(assetId)}`,
  })

  const allowed = mostToWithdraw(limits)
  const most = balance !== null && allowed?.lt(balance) ? allowed : undefined
  const isNothingLeft = most !== undefined && (most.lte(0) || most.lt(needed))
  const period = PERIODS.find(it => most && readDecimal(limits.remaining?.[it])?.eq(most))
  // No limit for a time explains it.
  const isHeld = most !== undefined && !period
  useEffect(() => {
    if (isHeld) dispatch(loadDepositStatuses())
  }, [dispatch, isHeld])

  const explainLimit = () => {
    if (isHeld && holdDays > 0) return t('Funding.withdrawHeld', { count: holdDays })
    if (isHeld && hasDebt) return t('Funding.withdrawHeldByDebt')
    if (!most || !period) return undefined
    return isNothingLeft
      ? t(`Funding.withdrawLimitReached.${period}`, write(limits.limit?.[period] ?? most))
      : t(`Funding.withdrawLimitBinds.${period}`, write(most))
  }
  const ofLimit = explainLimit()
  const isTooLittle = balance !== null && new NumberValue(needed).gt(balance)
  const ofBalance = isTooLittle ? t('Funding.withdrawBalanceTooSmall', write(needed)) : undefined
  const reasons = [
    !isNothingLeft && ofLimit,
    heldByOrders,
    earning > 0 && t('Funding.withdrawHeldByEarning', write(earning)),
  ]
  return {
    most,
    error: ofBalance ?? (isNothingLeft ? ofLimit : undefined),
    hint: reasons.filter(Boolean).join(' ') || undefined,
  }
}
