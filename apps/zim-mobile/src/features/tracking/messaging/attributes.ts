import type { AccountProfile } from '@veltra/api/operations/accountRecords'
import {
  futuresTradingEnabledSelector,
  notificationCenterEnabledSelector,
  priceAlertsEnabledSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { DEFAULT_USER_DATA } from '@veltra/app-shared/tracking'
import type { RootState, Selector } from '@veltra/framework/state'
import { payPalDepositsEnabledSelector } from '@veltra/funding/deposits/selectors'
import { plaidSepaInstantEnabledSelector } from '@veltra/funding/plaidEU/selectors'
import { plaidUSDepositsEnabledSelector } from '@veltra/funding/plaidUS/selectors'
import { runningCode } from '@veltra/platform/codeUpdates'
import { customerMessaging } from '@veltra/platform/customerMessaging'

const setAttribute = customerMessaging.setCustomUserAttribute

const toAttributeName = (key: string) => `zim_mobile_${key.toLowerCase().replaceAll(' ', '_')}`

/** What the messages to a user may depend on: place, app and device. */
export const setBrazeCustomAttributes = (profile?: AccountProfile) => {
  const { $carrier: _carrier, 'Application Version': _version, ...device } = DEFAULT_USER_DATA
  setAttribute('account_country', profile?.country || (device['Device Country'] ?? ''))
  setAttribute('account_province', profile?.province?.name ?? '')
  setAttribute('zim_mobile_app_version', runningCode.version)
  Object.entries(device).forEach(([key, value]) => setAttribute(toAttributeName(key), value ?? ''))
}

const FEATURES: readonly (readonly [attribute: string, isEnabled: Selector<boolean>])[] = [
  ['zim_mobile_paypal_deposits_enabled', payPalDepositsEnabledSelector],
  ['zim_mobile_futures_trading_enabled', futuresTradingEnabledSelector],
  ['zim_mobile_notification_center_enabled', notificationCenterEnabledSelector],
  ['zim_mobile_price_alerts_enabled', priceAlertsEnabledSelector],
  ['zim_mobile_plaid_us_deposits_enabled', plaidUSDepositsEnabledSelector],
  ['zim_mobile_plaid_eu_deposits_enabled', plaidSepaInstantEnabledSelector],
]

export const setBrazeFeatureFlagAttribute = (state: RootState) =>
  FEATURES.forEach(([attribute, isEnabled]) => setAttribute(attribute, isEnabled(state)))
