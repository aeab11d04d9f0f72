import { useIsFocused } from '@react-navigation/native'
import { API_CONNECTION_ERROR, API_FUNDING_NO_FUNDING_METHOD } from '@veltra/api/errorCodes'
import { useDepositAddressCreation } from '@veltra/funding/addresses/useDepositAddressCreation'
import type { FundingSDKMethod } from '@veltra/funding/methods/types'
import { invalidateFundingSDK } from '@veltra/funding/sdk/invalidateFundingSDK'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useSelectedCryptoDepositAddress } from './useSelectedCryptoDepositAddress'

/** The address to show, how a new one stands, and what the user can do about it. */
export const useAddressCreation = (assetId: string, selectedMethod?: FundingSDKMethod) => {
  const { goBack } = useNavigation()
  const { addresses, selectedAddress, hasFailed } = useSelectedCryptoDepositAddress(selectedMethod)
  // A network that has just been picked counts once the user has read its instructions, which lie above this screen.
  const isFocused = useIsFocused()
  const creation = useDepositAddressCreation({
    assetId,
    selectedAddress,
    selectedMethod,
    autoGenerate: addresses !== undefined && isFocused,
  })

  // Nobody gives a second factor for an address that they may have.
  const isListLoading = selectedMethod !== undefined && addresses === undefined && !hasFailed
  // With neither an address nor a way to get one, nothing would ever come.
  const isImpossible = selectedMethod !== undefined && addresses !== undefined && creation.hasError
  const loadError = hasFailed ? API_CONNECTION_ERROR : undefined
  const error =
    creation.depositAddressCreationErrorCode ??
    loadError ??
    (isImpossible ? API_FUNDING_NO_FUNDING_METHOD : undefined)
  const isLoadNeeded = error !== undefined && error !== creation.depositAddressCreationErrorCode

  const isAddressReady = selectedAddress !== undefined && !creation.requiresAddressGeneration

  return {
    addresses,
    generate: creation.initiateGenerateDepositAddress,
    view: {
      selectedAddress,
      selectedMethod,
      error,
      requiresAddressGeneration: (isListLoading || creation.requiresAddressGeneration) && !error,
      showTfaText: !isListLoading && creation.showTfaText,
      // What a security key has to sign may load beside it.
      isGenerating: isListLoading || (creation.isGenerating && !isAddressReady),
      goToFundingTfa: creation.goToFundingTfa,
      onRetry: isLoadNeeded ? () => void invalidateFundingSDK() : creation.initiateGenerateDepositAddress,
      cancelAddressGeneration: selectedAddress ? creation.resetAddressGenerationState : goBack,
      screenFullBrightnessDisabled: error !== undefined || !selectedAddress,
    },
  }
}
