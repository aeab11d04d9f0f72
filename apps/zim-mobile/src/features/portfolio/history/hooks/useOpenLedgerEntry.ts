import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useConstCallback } from '@veltra/design/hooks'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { LedgerEntry } from '@veltra/portfolio/ledger/entries'

/** Leads from a row to all that is known of its entry. */
export const useOpenLedgerEntry = (event: string, properties?: object) => {
  const { navigate } = useNavigation()
  return useConstCallback(({ id, assetId, type }: LedgerEntry) => {
    trackEvent(event, { type, ...properties })
    navigate(Routes.LedgerEntryDetail, { assetId, ledgerId: id, type })
  })
}
