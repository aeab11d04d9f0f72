import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { useAmountError } from '@veltra/common-components/hooks/useAmountError'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useDayLimitError } from '@veltra/funding/useDayLimitError'
import { isDepositMethod } from '@veltra/funding/methods/methodRecord'
import { readDecimal } from '@veltra/funding/methods/decimals'
import { loadWithdrawalStatus } from '@veltra/funding/withdrawals/actions'
import { useWithdrawalHindrance } from '@veltra/funding/withdrawals/useWithdrawalHindrance'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import type { InteracMethod } from '../ways'

const getBounds = (method?: InteracMethod): { minimum?: string; maximum?: string } => {
  if (!method) return {}
  if (isDepositMethod(method)) return method.limits ?? {}
  const { min_amount, max_amount } = method as WithdrawalMethod
  return { minimum: min_amount, maximum: max_amount }
}

/** What is left of the account's limits is read anew for each withdrawal. */
const useLoadLimits = (assetId: string, isWithdrawal: boolean) => {
  const dispatch = useDispatch()
  useEffect(() => {
    if (isWithdrawal) dispatch(loadWithdrawalStatus(assetId, true))
  }, [dispatch, assetId, isWithdrawal])
}

/** What is wrong with the amount, in words. */
export const useInteracInputAmountError = (
  amount: string,
  formattedBalance: string,
  assetId: string,
  method?: InteracMethod,
) => {
  const { t } = useTranslation()
  const { minimum = '0', maximum = '0' } = getBounds(method)
  const numFormatter = useParameterizedSelector(AssetFormatter, { assetId })
  const error = useAmountError({ assetId, amount, minNumber: minimum, maxNumber: maximum, numFormatter })
  const ofDay = useDayLimitError(assetId, amount)
  useLoadLimits(assetId, method !== undefined && !isDepositMethod(method))
  const balance = formattedBalance || undefined
  const hindrance = useWithdrawalHindrance({ assetId, balance, needed: minimum })
  if (!method) return { errorText: undefined }
  if (isDepositMethod(method)) return { errorText: error ?? ofDay }
  const entered = readDecimal(amount)
  const isBeyondBalance = entered?.gt(formattedBalance)
  if (hindrance?.isNothingLeft || (!isBeyondBalance && hindrance && entered?.gt(hindrance.most))) {
    return { errorText: hindrance.text }
  }
  const ofBalance = isBeyondBalance ? t('Funding.withdrawAmountError.exceedsAvailableFunds') : undefined
  return { errorText: error ?? ofBalance }
}
