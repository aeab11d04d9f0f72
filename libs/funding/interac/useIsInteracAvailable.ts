import { useParameterizedSelector } from '@veltra/framework/hooks'
import { availableDepositMethodsSelector } from '../deposits/selectors'
import { availableWithdrawalMethodsSelector } from '../withdrawals/selectors'
import { isFundingMethodInterac } from './isFundingMethodInterac'

const ALL_DEPOSITS = { filterNonGeneratedMethods: false }
const ALL_WITHDRAWALS = { includeNonValidatable: true }

/** Whether the asset goes by Interac, in each direction; absent while it isn't known to have methods. */
export const useIsInteracAvailable = (assetId: string) => {
  const deposits = useParameterizedSelector(availableDepositMethodsSelector, ALL_DEPOSITS)
  const withdrawals = useParameterizedSelector(availableWithdrawalMethodsSelector, ALL_WITHDRAWALS)
  return {
    isInteracDepositsAvailable: deposits[assetId]?.some(isFundingMethodInterac),
    isInteracWithdrawalsAvailable: withdrawals[assetId]?.some(isFundingMethodInterac),
  }
}
