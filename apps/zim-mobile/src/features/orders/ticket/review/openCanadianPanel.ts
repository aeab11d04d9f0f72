import { CANADA_CERTIFICATION_2MIN_DELAY } from '@veltra/app-shared/storageKeys'
import type { RootState } from '@veltra/framework/state'
import { syncStorageService } from '@veltra/framework/storage'
import { shouldSubmitCanadaClientCertification } from '@veltra/margin/account/eligibility'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'

/** The confirmation closes first. */
const PANEL_DELAY_IN_MS = 500

const choosePanel = (state: RootState) => {
  if (shouldSubmitCanadaClientCertification(state)) return Routes.SubmitCanadaClientCertification
  const isCertificationPending = syncStorageService.getBoolean(CANADA_CERTIFICATION_2MIN_DELAY)
  return isCertificationPending ? Routes.ClientStatusUpdating : Routes.BuyLimitsPanel
}

/** Shows the limit that has kept an order back, or what may change it, wherever the user is by then. */
export const openCanadianPanel = (state: RootState) => {
  const panel = choosePanel(state)
  setTimeout(() => navigationService.navigate(panel), PANEL_DELAY_IN_MS)
}
