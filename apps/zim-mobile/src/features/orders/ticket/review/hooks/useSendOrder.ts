import { useRef, useState } from 'react'
import { useStore } from 'react-redux'
import { API_BM_LIMIT_EXCEEDED } from '@veltra/api/errorCodes/codes'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import type { RootState } from '@veltra/framework/state'
import { shouldSubmitCanadaClientCertification } from '@veltra/margin/account/eligibility'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import {
  createOrder,
  setOrderFormState,
  setTradingTfa,
  storeAssetPairId,
} from '@veltra/order-form/draft/actions'
import { assetPairIdSelector, currentOrderFormSelector } from '@veltra/order-form/draft/selectors'
import { showLimitExceeded, showOrderPlaced } from '../../orderToasts'
import type { Outcomes } from './outcomes'

/** The confirmation closes first. */
const CANADIAN_PANEL_DELAY_IN_MS = 500

const chooseCanadianPanel = (state: RootState, isCertificationPending: boolean) => {
  if (shouldSubmitCanadaClientCertification(state)) return Routes.SubmitCanadaClientCertification
  return isCertificationPending ? Routes.ClientStatusUpdating : Routes.BuyLimitsPanel
}

/**
 * Sends the order of the form as it was when its review opened. Who leaves the confirmation meanwhile still learns how it
 * ended.
 */
export const useSendOrder = ({
  onAccepted,
  onLimitExceeded,
  onReduceOnly,
  onCodeRefused,
  onFailed,
}: Outcomes) => {
  const { dispatch, getState } = useStore<RootState>()
  const hasLeft = useRef(false)
  useUnmount(() => {
    hasLeft.current = true
  })
  const unlessLeft = (tell: () => void, tellElsewhere?: () => void) => () =>
    hasLeft.current ? tellElsewhere?.() : tell()

  // Meanwhile the market moves on, and a link may have led to another one.
  const [reviewed] = useState(() => ({
    pair: assetPairIdSelector(getState()),
    form: currentOrderFormSelector(getState()),
  }))

  return (code?: string) => {
    dispatch(storeAssetPairId(reviewed.pair))
    dispatch(setOrderFormState(reviewed.pair, reviewed.form))
    if (code) dispatch(setTradingTfa(code))
    dispatch(
      createOrder({
        onCreated: (description, order) =>
          unlessLeft(onAccepted, () => showOrderPlaced(description, order))(),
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
