import { useSelector } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { depositStatusesSelector } from '@veltra/funding/deposits/selectors'
import { withdrawalStatusesSelector } from '@veltra/funding/withdrawals/selectors'

/** Under which the blockchain knows a deposit or a withdrawal. */
export const useTransactionId = (refId?: string) =>
  useSelector(
    (state: RootState) =>
      [...(depositStatusesSelector(state) ?? []), ...(withdrawalStatusesSelector(state) ?? [])].find(
        ({ reference_id }) => reference_id === refId,
      )?.transaction_id,
  )
