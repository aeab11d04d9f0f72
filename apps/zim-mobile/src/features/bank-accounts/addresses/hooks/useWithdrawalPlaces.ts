import { useSelector } from 'react-redux'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { usePollWithdrawalAddressesForAsset } from '@veltra/funding/addresses/usePollWithdrawalAddressesForAsset'
import {
  findWOAddressesAvailableForMethods,
  hasWithdrawalsOrchestrationMethod,
  useIsWithdrawalsOrchestrationEnabled,
} from '@veltra/funding/withdrawals/orchestration'
import { allWOAddressesSelector, withdrawalMethodsSelector } from '@veltra/funding/withdrawals/selectors'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'

/** Where withdrawals of an asset can go, kept up to date while the screen shows. */
export const useWithdrawalPlaces = (assetId: string) => {
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })
  const { addresses } = usePollWithdrawalAddressesForAsset(assetId, true)
  const isOrchestrated = useIsWithdrawalsOrchestrationEnabled(isFiat)
  const methods = useParameterizedSelector(withdrawalMethodsSelector, { assetName: assetId })
  // Those of all currencies lie together.
  const ofOrchestration = useSelector(allWOAddressesSelector).filter(
    ({ asset = assetId }) => asset === assetId,
  )

  /** Some currencies have no methods among which the exchange could choose. */
  const hasChoice = isOrchestrated && hasWithdrawalsOrchestrationMethod(methods)
  const available: readonly WithdrawalAddress[] = hasChoice
    ? findWOAddressesAvailableForMethods(methods, ofOrchestration)
    : addresses
  const saved = isOrchestrated ? [...addresses, ...ofOrchestration] : addresses
  return {
    isFiat,
    isOrchestrated,
    /** Those that the next withdrawal can go to. Before the methods are there, it could be any. */
    available: methods.length > 0 ? available : saved,
    /** All that the user has saved. */
    saved,
  }
}
