import { appConnectionStatusSelector } from '@veltra/app-shared/appShared'
import { enableWebSocketProblemsBannerSelector } from '@veltra/app-shared/flags/featureSelectors'
import type { RootState } from '@veltra/framework/state'
import { futuresErrorSelector } from './futures'

/** The exchange's own word, such as "online" or "maintenance"; null until it has spoken. */
export const systemStatusSelector = ({ app }: RootState) => app.systemStatus

/** Offline has a banner of its own. */
export const shouldDisplayWebSocketErrorBannerSelector = (state: RootState) =>
  appConnectionStatusSelector(state) !== 'OFFLINE' &&
  enableWebSocketProblemsBannerSelector(state) &&
  (!!futuresErrorSelector(state).websocket || state.app.websocketV2FrontendError !== null)
