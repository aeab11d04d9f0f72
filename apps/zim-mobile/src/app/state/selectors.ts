import { appConnectionStatusSelector } from '@veltra/app-shared/appShared'
import { enableWebSocketProblemsBannerSelector } from '@veltra/app-shared/flags/featureSelectors'
import type { RootState } from '@veltra/framework/state'
import { futuresErrorSelector } from '../../features/futures'

export const systemStatusSelector = (state: RootState) => state.app.systemStatus
export const startCount = (state: RootState) => state.app.appStartCount
export const isSplashHiddenSelector = (state: RootState) => state.app.isSplashHidden
export const firstTimeSignInFlowSelector = (state: RootState) => state.app.firstTimeSignInFlow
/** Whether the question for a passcode is behind the user. */
export const isCreatePasscodeScreenVisibleSelector = (state: RootState) =>
  state.app.wasCreatePasscodeScreenShown
export const hasSeenInAppSupportWelcomeScreenSelector = (state: RootState) =>
  state.app.hasSeenInAppSupportWelcomeScreen
export const websocketV2FrontendErrorSelector = (state: RootState) => state.app.websocketV2FrontendError

/** Orders that the exchange accepted from this device. */
export const ordersCount = (state: RootState) => state.api.successfulCreateOrders

/** Offline has a banner of its own. */
export const shouldDisplayWebSocketErrorBannerSelector = (state: RootState) =>
  appConnectionStatusSelector(state) !== 'OFFLINE' &&
  enableWebSocketProblemsBannerSelector(state) &&
  (futuresErrorSelector(state).websocket !== undefined || websocketV2FrontendErrorSelector(state) !== null)
