import type { RootState } from '@veltra/framework/state'

export const startCount = (state: RootState) => state.app.appStartCount
export const isSplashHiddenSelector = (state: RootState) => state.app.isSplashHidden
export const firstTimeSignInFlowSelector = (state: RootState) => state.app.firstTimeSignInFlow
/** Whether the question for a passcode is behind the user. */
export const isCreatePasscodeScreenVisibleSelector = (state: RootState) =>
  state.app.wasCreatePasscodeScreenShown
export const hasSeenInAppSupportWelcomeScreenSelector = (state: RootState) =>
  state.app.hasSeenInAppSupportWelcomeScreen

/** Orders that the exchange accepted from this device. */
export const ordersCount = (state: RootState) => state.api.successfulCreateOrders
