/*
 * Returns a function that records the press and then hands the chosen method and the address to
 * the share helper. With no method or no address the press is still tracked, but nothing is
 * shared. A Lightning deposit is tracked a second time, under its network's name.
 */
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { shareCryptoAddress } from '../details/shareCryptoAddress'
import { BITCOIN_LIGHTNING_NETWORK } from '../methodNames'
import { FundingFlowKey } from '../methods/kinds'
import type { FundingSDKAddress } from '../sdk/stores'
import { useFundingSelectedSDKMethod } from '../sdk/useFundingSDKStore'

/** Gives what offers an address of the chosen method, with its tag or memo, to other apps. */
export const useShareDepositAddress = (assetId: string) => {
  const selected = useFundingSelectedSDKMethod()
  return (address?: FundingSDKAddress) => {
    trackEvent('Share Address Pressed', { assetId })
    if (!selected || !address) return
    if (selected.flowKey === FundingFlowKey.BitcoinLightningDeposit) {
      trackEvent('Share Deposit Request', { selectedMethod: BITCOIN_LIGHTNING_NETWORK })
    }
    void shareCryptoAddress(selected.models.method, address)
  }
}
