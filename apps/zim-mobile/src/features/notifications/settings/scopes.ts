/** Some events are told only when the user turns the switch on. */
const onceOn = (event: string) => (isOn: boolean) => (isOn ? event : undefined)
const bothWays = (event: string) => (isOn: boolean) => `${event} ${isOn ? 'Enabled' : 'Disabled'}`

/** What the user can be notified of, beside the switch for all of it. */
export const SCOPES = {
  'order-filled': {
    title: 'PushNotifications.orderFilledTitle',
    subtitle: 'PushNotifications.orderFilledDescription',
    enabledAccessibilityLabel: 'PushNotifications.orderFilled.switchAccessibilityLabelDisableNotifications',
    disabledAccessibilityLabel: 'PushNotifications.orderFilled.switchAccessibilityLabelEnableNotifications',
    getEvent: bothWays('Push Notifications Order Filled'),
  },
  'triggered-orders': {
    title: 'PushNotifications.orderActive.title',
    subtitle: 'PushNotifications.orderActive.description',
    enabledAccessibilityLabel: 'PushNotifications.orderActive.switchAccessibilityLabelDisableNotifications',
    disabledAccessibilityLabel: 'PushNotifications.orderActive.switchAccessibilityLabelEnableNotifications',
    getEvent: bothWays('Push Notifications Order Active'),
  },
  'funding-deposit-credited': {
    title: 'PushNotifications.fundingAlerts.depositReady.title',
    subtitle: 'PushNotifications.fundingAlerts.depositReady.description',
    enabledAccessibilityLabel: 'PushNotifications.fundingAlerts.depositReady.accesibilityDisable',
    disabledAccessibilityLabel: 'PushNotifications.fundingAlerts.depositReady.accesibilityEnable',
    getEvent: onceOn('Push notifications deposit ready alerts enabled'),
  },
  'funding-withdrawal-debited': {
    title: 'PushNotifications.fundingAlerts.withdrawalSent.title',
    subtitle: 'PushNotifications.fundingAlerts.withdrawalSent.description',
    enabledAccessibilityLabel: 'PushNotifications.fundingAlerts.withdrawalSent.accesibilityDisable',
    disabledAccessibilityLabel: 'PushNotifications.fundingAlerts.withdrawalSent.accesibilityEnable',
    getEvent: onceOn('Push notifications withdrawal sent alerts enabled'),
  },
  'price-alerts': {
    title: 'PushNotifications.priceAlerts.itemTitle',
    subtitle: 'PushNotifications.priceAlerts.itemDescription',
    enabledAccessibilityLabel: 'PushNotifications.priceAlerts.switchAccessibilityLabelDisableNotifications',
    disabledAccessibilityLabel: 'PushNotifications.priceAlerts.switchAccessibilityLabelEnableNotifications',
    // The analysts know it by this name, which ends in a space.
    getEvent: onceOn('Push notifications price alerts enabled '),
  },
  'volatility-alerts': {
    title: 'PushNotifications.volatilityAlerts.title',
    subtitle: 'PushNotifications.volatilityAlerts.description',
    enabledAccessibilityLabel:
      'PushNotifications.volatilityAlerts.switchAccessibilityLabelDisableNotifications',
    disabledAccessibilityLabel:
      'PushNotifications.volatilityAlerts.switchAccessibilityLabelEnableNotifications',
    getEvent: onceOn('Push notifications volatility alerts enabled'),
  },
} as const

export type ListedScope = keyof typeof SCOPES
