import { createFeatureFlagSelector } from '@veltra/app-shared/flags/createFeatureFlagSelector'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { loadZendeskJWT } from './actions'
import './inAppSupportModule'

export const zendeskJWTSelector = ({ inAppSupport }: RootState) => inAppSupport.jwt
/** Why the chat can't be used at the moment, if so. */
export const zendeskJWTErrorSelector = ({ inAppSupport }: RootState) => inAppSupport.error
export const zendeskJWTLoadingSelector = createLoadingSelector(loadZendeskJWT)
export const zendeskOpeningSelector = ({ inAppSupport }: RootState) => inAppSupport.isOpening
export const inAppSupportEnabledSelector = createFeatureFlagSelector('inAppSupportEnabled')
/** Whether the support desk may notify the user of its answers. */
export const inAppSupportPushNotificationsFeatureSelector = createFeatureFlagSelector(
  'inAppSupportPushNotifications',
)
