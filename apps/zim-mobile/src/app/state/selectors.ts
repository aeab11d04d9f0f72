import type { RootState } from '@veltra/framework/state'

export const systemStatusSelector = (state: RootState) => state.app.systemStatus
export const startCount = (state: RootState) => state.app.appStartCount
export const isSplashHiddenSelector = (state: RootState) => state.app.isSplashHidden
export const firstTimeSignInFlowSelector = (state: RootState) => state.app.firstTimeSignInFlow
export const hasSeenInAppSupportWelcomeScreenSelector = (state: RootState) =>
  state.app.hasSeenInAppSupportWelcomeScreen
export const websocketV2FrontendErrorSelector = (state: RootState) => state.app.websocketV2FrontendError
