import { trackEvent } from '@veltra/app-shared/tracking'
import { usePlaidEmitter } from '@veltra/platform/plaidEvents'

/** "Plaid: select institution event" */
export const useTrackBankLinking = () =>
  usePlaidEmitter(({ eventName, metadata }) => {
    const { institutionId, institutionName, errorCode, errorMessage } = metadata
    trackEvent(`Plaid: ${eventName.toLowerCase().replace('_', ' ')} event`, {
      institutionId,
      institutionName,
      errorCode,
      errorMessage,
    })
  })
