import { useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import type { RootState } from '@veltra/framework/state'
import { findPlaidBankByItemId, plaidBanksByStatusSelector } from '@veltra/funding/plaidUS/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

interface Place {
  /** Where the user is. */
  context: 'accounts-panel' | 'deposit-input' | 'manage-accounts-page'
  /** The parameters of the screen. */
  params: { assetId: string }
}

/** Gives what has the user sign in at a linked bank again, which takes the id of the connection. */
export const useRenewConnection = ({ context, params }: Place) => {
  const store = useStore<RootState>()
  const { navigate } = useNavigation()
  return {
    track: (itemId: string) => {
      const bank = findPlaidBankByItemId(plaidBanksByStatusSelector(store.getState()), itemId)
      trackEvent('Plaid: Reauthorize connection', {
        context,
        assetId: params.assetId,
        itemId,
        institutionId: bank?.institution_id,
        institutionName: bank?.institution_name,
      })
    },
    open: (itemId: string) =>
      navigate(Routes.PlaidBankConnecting, {
        ...params,
        context: 'reauthorize-account',
        itemId,
      }),
  }
}
