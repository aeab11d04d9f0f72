import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { useAmountError } from '@veltra/common-components/hooks/useAmountError'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { readDecimal, smallest } from '@veltra/funding/methods/decimals'
import { isDepositMethod } from '@veltra/funding/methods/methodRecord'
import { useDayLimitError } from '@veltra/funding/useDayLimitError'
import { loadWithdrawalStatus } from '@veltra/funding/withdrawals/actions'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { useWithdrawalHindrance } from '@veltra/portfolio/balances/useWithdrawalHindrance'
import type { InteracMethod } from '../ways'

const getBounds = (method?: InteracMethod): { minimum?: string; maximum?: string } => {
  if (!method) return {}
  if (isDepositMethod(method)) return method.limits ?? {}
  const { min_amount, max_amount } = method as WithdrawalMethod
  return { minimum: min_amount, maximum: max_amount }
}

/** What is wrong with the amount, in words, and why not all can be withdrawn. */
export const useInteracInputAmountError = (
  amount: string,
  formattedBalance: string,
  assetId: string,
  method?: InteracMethod,
): { errorText?: string; hint?: string } => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const isWithdrawal = method !== undefined && !isDepositMethod(method)
  useEffect(() => {
    // The limit is no more than there is, and money may arrive while the user waits for it here.
    if (isWithdrawal) dispatch(loadWithdrawalStatus(assetId, true))
  }, [dispatch, assetId, isWithdrawal, formattedBalance])

  const { minimum = '0', maximum = '0' } = getBounds(method)
  const ofDay = useDayLimitError(assetId, amount)
  const { most, error: hindrance, hint } = useWithdrawalHindrance(assetId, minimum)
  const error = useAmountError({
    assetId,
    amount,
    minNumber: minimum,
    maxNumber: String(isWithdrawal ? smallest(readDecimal(maximum), most) : maximum),
    numFormatter: useParameterizedSelector(AssetFormatter, { assetId }),
  })
  if (!method) return {}
  if (!isWithdrawal) return { errorText: error ?? ofDay }
  const isBeyondBalance = readDecimal(amount)?.gt(formattedBalance)
  const ofBalance = isBeyondBalance ? t('Funding.withdrawAmountError.exceedsAvailableFunds') : undefined
  return { errorText: hindrance ?? error ?? ofBalance, hint }
}
