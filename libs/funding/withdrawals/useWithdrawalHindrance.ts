import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import type { DepositStatus } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { NumberInput, NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { loadDepositStatuses } from '../deposits/actions'
import { depositStatusesSelector } from '../deposits/selectors'
import { PLAID_US_METHOD_NAME } from '../methodNames'
import { readDecimal, smallest, ZERO } from '../methods/decimals'
import { PAYPAL_HOLD_DAYS, PAYPAL_METHOD } from '../payPal/actions'
import { plaidUSDynamicWithdrawalHoldDaysSelector } from '../plaidUS/selectors'
import { withdrawalLimitsForAssetSelector } from './selectors'

const DAY = 86_400
/** The one that lasts longest first. */
const PERIODS = ['monthly', 'weekly', 'daily'] as const

/**
 * For how many days the latest deposits can't be withdrawn, as those who have paid may still call them back. That goes for
 * what they were exchanged for, too.
 */
const holdDaysSelector = (state: RootState) => {
  const daysOf = (method?: string) => {
    if (method === PAYPAL_METHOD) return PAYPAL_HOLD_DAYS
    return method === PLAID_US_METHOD_NAME ? plaidUSDynamicWithdrawalHoldDaysSelector(state) : 0
  }
  const now = getExchangeTime() / 1000
  // They count from its arrival, which may be a day later.
  const isNew = ({ created_time, method }: DepositStatus) =>
    Number(created_time) + (daysOf(method) + 1) * DAY > now
  const deposits = (depositStatusesSelector(state) ?? []).filter(isNew)
  return Math.max(0, ...deposits.map(({ method }) => daysOf(method)))
}

interface Withdrawal {
  assetId: string
  /** What the user has. */
  balance?: NumberInput
  /** What leaves the account with the least that can be withdrawn. */
  needed?: NumberInput
}

/** Why less can be withdrawn than there is, and the most that can; `isNothingLeft` when not even the least can. */
export const useWithdrawalHindrance = ({ assetId, balance, needed = ZERO }: Withdrawal) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const ofAsset = { assetName: assetId }
  const { limit, remaining } = useParameterizedSelector(withdrawalLimitsForAssetSelector, ofAsset) ?? {}
  const days = useSelector(holdDaysSelector)
  const formatter = useParameterizedSelector(AssetFormatter, {
    assetId,
    decimalPrecision: 'funding_decimals',
  })

  const ofPeriods = smallest(...PERIODS.map(period => readDecimal(remaining?.[period])))
  const ofExchange = readDecimal(limit?.maximum)
  const most = smallest(ofPeriods, ofExchange)
  const isBound = balance !== undefined && most?.lt(balance) === true
  const isHeld = isBound && (!ofPeriods || most.lt(ofPeriods))
  useEffect(() => {
    if (isHeld) dispatch(loadDepositStatuses())
  }, [dispatch, isHeld])

  if (!isBound || (isHeld && days === 0)) return undefined
  const isTooLittle = (left?: NumberValue) => left !== undefined && (left.lte(0) || left.lt(needed))
  const reached = PERIODS.find(period => isTooLittle(readDecimal(remaining?.[period])))
  const write = (amount: string) => `${formatter.format(amount)} ${getCommonAssetName(assetId)}`
  const getText = () => {
    const whole = reached && limit?.[reached]
    if (whole) return t(`Funding.withdrawLimitReached.${reached}`, { amount: write(whole) })
    if (isHeld) return t('Funding.withdrawHeld', { count: days })
    const binding = PERIODS.find(period => readDecimal(remaining?.[period])?.eq(most))
    return t(`Funding.withdrawLimitBinds.${binding}`, { amount: write(String(most)) })
  }
  return { text: getText(), most, isNothingLeft: isTooLittle(most) }
}
