import { useSelector } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { depositStatusesSelector } from '@veltra/funding/deposits/selectors'
import { withdrawalStatusesSelector } from '@veltra/funding/withdrawals/selectors'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'

const transactionIdSelector = (state: RootState, refId?: string) => {
  const transfer = [
    ...(depositStatusesSelector(state) ?? []),
    ...(withdrawalStatusesSelector(state) ?? []),
  ].find(({ reference_id }) => reference_id === refId)
  // Money from a bank has an id of the kind, too, but no blockchain knows it.
  const isOnBlockchain = transfer && !isFiatAssetSelector(state, { assetName: transfer.asset })
  return isOnBlockchain ? transfer.transaction_id : undefined
}

/** Under which the blockchain knows a deposit or a withdrawal. */
export const useTransactionId = (refId?: string) =>
  useSelector((state: RootState) => transactionIdSelector(state, refId))

const destinationSelector = (state: RootState, refId?: string) => {
  const { info } = withdrawalStatusesSelector(state)?.find(it => it.reference_id === refId) ?? {}
  return typeof info === 'string' && info ? info : undefined
}

/** The address or the bank account to which a withdrawal goes. */
export const useDestination = (refId?: string) =>
  useSelector((state: RootState) => destinationSelector(state, refId))
