import { useSelector } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { depositStatusesSelector, withdrawalStatusesSelector } from '@veltra/funding/statuses'

/** Under which the blockchain knows a deposit or a withdrawal. */
export const useTransactionId = (refId?: string) =>
  useSelector(
    (state: RootState) =>
      [...(depositStatusesSelector(state) ?? []), ...(withdrawalStatusesSelector(state) ?? [])].find(
        ({ reference_id }) => reference_id === refId,
      )?.transaction_id,
  )
