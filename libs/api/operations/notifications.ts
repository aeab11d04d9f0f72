import { operationsOf, shape } from './operationsOf'

const operation = operationsOf('notifications')

export interface NotificationPreference {
  /** What the notifications are about. */
  scope: string
  enabled: boolean
  channel: 'mobile'
  product: 'zim'
}

type Platform = 'ios' | 'android'

/** The favourite pairs whose sudden moves the user hears of. */
export interface VolatilityAlerts {
  'asset-pairs': readonly string[]
  'default-currency': string
  platform: Platform
  product: 'zim'
}

export const getUserNotificationPreferences = operation(
  'getUserNotificationPreferences',
  'GET /notifications/preferences',
  {
    query: shape<{ channel?: 'mobile'; product?: 'zim' }>,
    result: shape<NotificationPreference[]>,
    lists: { '': ['scope'] },
  },
)
export const updateUserNotificationPreference = operation(
  'updateUserNotificationPreference',
  'PATCH /notifications/preferences',
  { payload: shape<NotificationPreference> },
)
export const registerDeviceToken = operation('registerDeviceToken', 'POST /token/register', {
  payload: shape<{ platform: Platform; token: string; product: 'zim' }>,
})
export const updateVolatilityAlertsSubscription = operation(
  'updateVolatilityAlertsSubscription',
  'PUT /notifications/alerts/volatility',
  { payload: shape<VolatilityAlerts> },
)
