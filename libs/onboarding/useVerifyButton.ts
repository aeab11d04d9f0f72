import { toCome } from '@veltra/framework/toCome'
import { useKycTradeNavigation } from './useKycTradeNavigation'

/** Starts the verification, or goes on with it. The title is a key of the texts. */
export const useVerifyButton = toCome('The button to verify oneself', () => ({
  buttonTitle: 'CreateTrade.marginVerificationBanner.verify',
  onVerifyPress: useKycTradeNavigation().navigateToKycFlow,
}))
