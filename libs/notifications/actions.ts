import { createAction } from '@veltra/framework/createAction'

export const loadNotificationPreferences = createAction('NOTIFICATIONS/LOAD_PREFERENCES')
