import { useRef } from 'react'
import { useStore } from 'react-redux'
import { API_BM_LIMIT_EXCEEDED } from '@veltra/api/errorCodes/codes'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import type { RootState } from '@veltra/framework/state'
import { shouldSubmitCanadaClientCertification } from '@veltra/margin/account/eligibility'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { createOrder, setTradingTfa } from '@veltra/order-form/draft/actions'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { showLimitExceeded, showOrderPlaced } from '../../orderToasts'
import type { Outcomes } from './outcomes'

/** The confirmation closes first. */
const CANADIAN_PANEL_DELAY_IN_MS = 500

const chooseCanadianPanel = (state: RootState, isCertificationPending: boolean) => {
  if (shouldSubmitCanadaClientCertification(state)) return Routes.SubmitCanadaClientCertification
  return isCertificationPending ? Routes.ClientStatusUpdating : Routes.BuyLimitsPanel
}

/** Sends the order that was reviewed. Who leaves the confirmation meanwhile still learns how it ended. */
export const useSendOrder = (
  reviewed: ReviewedOrder | undefined,
  { onAccepted, onLimitExceeded, onReduceOnly, onCodeRefused, onFailed }: Outcomes,
) => {
  const { dispatch, getState } = useStore<RootState>()
  const hasLeft = useRef(false)
  useUnmount(() => {
    hasLeft.current = true
  })
  const unlessLeft = (tell: () => void, tellElsewhere?: () => void) => () =>
    hasLeft.current ? tellElsewhere?.() : tell()

  return (code?: string) => {
    if (!reviewed) return
    if (code) dispatch(setTradingTfa(code))
    dispatch(
      createOrder(reviewed, {
        onCreated: (...placed) =>
          unlessLeft(
            () => onAccepted(placed[2], placed[1]),
            () => showOrderPlaced(...placed),
          )(),
        onFailed: (_error, errorCode) =>
          errorCode === API_BM_LIMIT_EXCEEDED
            ? unlessLeft(onLimitExceeded, showLimitExceeded)()
            : unlessLeft(onFailed)(),
        onCALimitExceeded: isPending => {
          const panel = chooseCanadianPanel(getState(), isPending)
          setTimeout(() => navigationService.navigate(panel), CANADIAN_PANEL_DELAY_IN_MS)
        },
        onEcpError: reason => unlessLeft(() => onReduceOnly(reason))(),
        onTfaError: unlessLeft(onCodeRefused),
        onUnknown: unlessLeft(onFailed),
      }),
    )
  }
}
