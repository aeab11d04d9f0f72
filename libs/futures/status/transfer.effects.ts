import { getWalletTransferInfo } from '@veltra/api/operations/wallets'
import { filterSignOutAction } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import { getFuturesTransferInfo, setFuturesTransferInfo } from '../slice/actions'

/** The least of each asset that moves between the wallets. */
export const futuresTransferEffects: readonly Effect[] = [
  createLoadingStateEpic(
    getFuturesTransferInfo,
    () => getWalletTransferInfo({ path: { walletType: 'futures' } }),
    ({ data }) => setFuturesTransferInfo(data.result ?? []),
    { cancelStream: filterSignOutAction },
  ),
]
