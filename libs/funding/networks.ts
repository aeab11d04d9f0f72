import type { RootState } from '@veltra/framework/state'
import { availableDepositMethodsForAssetSelector } from './deposits/selectors'
import { FundingMode } from './fundingMode'
import { getNetworkInfo } from './methods/methodRecord'
import { withdrawalMethodsSelector } from './withdrawals/selectors'

/** Names the asset by its exchange code. */
interface Funding {
  assetName: string
  fundingMode: FundingMode
}

const METHODS = {
  [FundingMode.Deposit]: availableDepositMethodsForAssetSelector,
  [FundingMode.Withdraw]: withdrawalMethodsSelector,
}

const methodsOf = (state: RootState, { assetName, fundingMode }: Funding) =>
  METHODS[fundingMode]?.(state, { assetName }) ?? []

/** Whether the user has to choose a network first. */
export const assetHasMultipleNetworksForFunding = (state: RootState, funding: Funding) =>
  new Set(methodsOf(state, funding).flatMap(method => getNetworkInfo(method)?.network || [])).size > 1

/** Whether the user has to choose a method first, although there is no choice of a network. */
export const assetHasOneNetworkMultipleMethods = (state: RootState, funding: Funding) => {
  const methods = methodsOf(state, funding)
  return (
    methods.length > 1 && new Set(methods.map(method => getNetworkInfo(method)?.network ?? '')).size === 1
  )
}

export const firstFundingMethodOfAssetSelector = (
  state: RootState,
  { assetName, mode }: { assetName: string; mode: FundingMode },
) => methodsOf(state, { assetName, fundingMode: mode })[0]
