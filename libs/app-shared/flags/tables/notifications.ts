import { config } from '../../config'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { FlagValues } from '../createFeatureFlagSelector'

export const notificationsFlags = {
  ENABLE_PUSH_NOTIFICATIONS: { type: 'boolean', defaultValue: config.ENABLE_PUSH_NOTIFICATIONS },
  pushNotificationsSettingsEnabled: {
    type: 'boolean',
    defaultValue: config.pushNotificationsSettingsEnabled,
  },
  firebaseMessagingEnabled: { type: 'boolean', defaultValue: false, alias: 'alongFireplaceConcatenate' },
  priceAlertsEnabled: { type: 'boolean', defaultValue: true, alias: 'reasonPerfectMatters' },
  notificationCenterEnabled: { type: 'boolean', defaultValue: false, alias: 'parmesanWanderedStick' },
  orderActiveNotificationSettingsEnabled: {
    type: 'boolean',
    defaultValue: false,
    alias: 'beachMonitoringForbidden',
  },
  volatilityAlertsEnabled: { type: 'boolean', defaultValue: false, alias: 'avocadoSandwitchChorizo' },
  fundingAlertsEnabled: {
    type: 'boolean',
    defaultValue: config.alongsideBathyIceland,
    alias: 'alongsideBathyIceland',
  },
} satisfies Record<string, FeatureFlagEntry>

declare module '../createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof notificationsFlags> {}
}
