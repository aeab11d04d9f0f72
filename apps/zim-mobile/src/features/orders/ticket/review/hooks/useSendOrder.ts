import { useStore } from 'react-redux'
import { syncStorageService } from '@veltra/framework/storage'
import { CANADA_CERTIFICATION_2MIN_DELAY } from '@veltra/app-shared/storageKeys'
import { useMoneyRequest } from '@veltra/common-components/hooks/useMoneyRequest'
import type { RootState } from '@veltra/framework/state'
import { shouldSubmitCanadaClientCertification } from '@veltra/margin/account/eligibility'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { createOrder, setTradingTfa, type PlacedOrder } from '@veltra/order-form/draft/actions'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { explainRefusal } from '@veltra/orders/form/refusal'
import { showOrderEnd } from '../../orderToasts'
import type { Outcomes } from './outcomes'

/** The confirmation closes first. */
const CANADIAN_PANEL_DELAY_IN_MS = 500

const chooseCanadianPanel = (state: RootState) => {
  if (shouldSubmitCanadaClientCertification(state)) return Routes.SubmitCanadaClientCertification
  const isCertificationPending = syncStorageService.getBoolean(CANADA_CERTIFICATION_2MIN_DELAY)
  return isCertificationPending ? Routes.ClientStatusUpdating : Routes.BuyLimitsPanel
}

const openCanadianPanel = (state: RootState) => {
  const panel = chooseCanadianPanel(state)
  setTimeout(() => navigationService.navigate(panel), CANADIAN_PANEL_DELAY_IN_MS)
}

/** Sends the order that was reviewed. Who leaves the confirmation meanwhile still learns how it ended. */
export const useSendOrder = (reviewed: ReviewedOrder | undefined, outcomes: Outcomes) => {
  const { dispatch, getState } = useStore<RootState>()

  const request = useMoneyRequest<PlacedOrder>(end => {
    if (reviewed) showOrderEnd(end, reviewed, getState())
    if (end.name === 'refused' && explainRefusal(end.error).name === 'canadian-limit') {
      openCanadianPanel(getState())
    }
  })

  return async (code?: string) => {
    if (!reviewed) return
    if (code) dispatch(setTradingTfa(code))
    const end = await request(tell => createOrder(reviewed, tell))
    if (end.name === 'accepted') return outcomes.onAccepted(end.result)
    if (end.name === 'busy') return outcomes.onBusy()
    if (end.name === 'unknown') return outcomes.onFailed()
    const refusal = explainRefusal(end.error)
    if (refusal.name === 'reduce-only') return outcomes.onReduceOnly(refusal.reason)
    if (refusal.name === 'code') return outcomes.onCodeRefused()
    if (refusal.name === 'suitability') return outcomes.onLimitExceeded()
    if (refusal.name === 'canadian-limit') openCanadianPanel(getState())
    outcomes.onFailed()
  }
}
