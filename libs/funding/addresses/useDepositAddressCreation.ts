import type { ApiErrorCode } from '@veltra/api/errorCodes'
import { toCome } from '@veltra/framework/toCome'
import type { FundingSDKMethod } from '../methods/types'
import type { FundingSDKAddress } from '../sdk/stores'

interface AddressCreation {
  /** The exchange code. */
  assetId: string
  /** The address that shows. */
  selectedAddress?: FundingSDKAddress
  selectedMethod?: FundingSDKMethod
  /** Asks for the first address by itself. Mount the hook once the addresses are there: they may hold one already. */
  autoGenerate: boolean
}

/** Gets a new address for deposits from the exchange, with the second factor where the account asks for it. */
export const useDepositAddressCreation: (creation: AddressCreation) => {
  isGenerating: boolean
  initiateGenerateDepositAddress: () => void
  requiresAddressGeneration: boolean
  /** The user has to give a second factor first. */
  showTfaText: boolean
  goToFundingTfa: () => void
  depositAddressCreationErrorCode?: ApiErrorCode
  resetAddressGenerationState: () => void
  hasError: boolean
} = toCome('New deposit addresses', () => ({
  isGenerating: false,
  initiateGenerateDepositAddress: () => {},
  requiresAddressGeneration: false,
  showTfaText: false,
  goToFundingTfa: () => {},
  resetAddressGenerationState: () => {},
  hasError: false,
}))
