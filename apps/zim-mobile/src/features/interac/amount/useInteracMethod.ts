import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadAssetDepositMethods } from '@veltra/funding/deposits/actions'
import { depositMethodSelector } from '@veltra/funding/deposits/selectors'
import { FundingMode } from '@veltra/funding/fundingMode'
import { INTERAC_E_TRANSFER_METHOD_NAME } from '@veltra/funding/methodNames'
import { loadWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import { withdrawalMethodByNameSelector } from '@veltra/funding/withdrawals/selectors'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'

/** The method that the screen was opened with, or that of the currency where it wasn't known yet. */
export const useInteracMethod = () => {
  const dispatch = useDispatch()
  const { assetId, method, type } = useParams<Routes.InteracInputAmount>()
  const named = { assetName: assetId, method: INTERAC_E_TRANSFER_METHOD_NAME }
  const ofDeposits = useParameterizedSelector(depositMethodSelector, named)
  const ofWithdrawals = useParameterizedSelector(withdrawalMethodByNameSelector, named)
  const isWithdrawal = type === FundingMode.Withdraw
  const known = method ?? (isWithdrawal ? ofWithdrawals : ofDeposits)
  const isMissing = !known
  useEffect(() => {
    if (isMissing) dispatch((isWithdrawal ? loadWithdrawalMethods : loadAssetDepositMethods)(assetId))
  }, [dispatch, isMissing, isWithdrawal, assetId])
  return known
}
