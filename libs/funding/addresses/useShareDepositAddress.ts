import { toCome } from '@veltra/framework/toCome'
import type { FundingSDKAddress } from '../sdk/stores'

/** Gives what offers an address of the chosen method, with its tag or memo, to other apps. */
export const useShareDepositAddress: (assetId: string) => (address?: FundingSDKAddress) => void = toCome(
  'Deposit addresses to share',
  () => () => {},
)
