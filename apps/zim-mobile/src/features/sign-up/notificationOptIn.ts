import type { TFunction } from 'i18next'
import type { NotificationPermission } from '@veltra/notifications/permission/actions'

export const NotificationOptInSelectOptions = { ALLOW: 'allow', NOT_NOW: 'notNow' } as const
export type NotificationOptInChoice =
  (typeof NotificationOptInSelectOptions)[keyof typeof NotificationOptInSelectOptions]

const { ALLOW, NOT_NOW } = NotificationOptInSelectOptions

export const getNotificationOptInSelectListOptions = (t: TFunction) => [
  { value: ALLOW, label: t('ONBOARDING.NOTIFICATION_OPT_IN.ALLOW') },
  { value: NOT_NOW, label: t('ONBOARDING.NOTIFICATION_OPT_IN.NOT_NOW') },
]

const CHOICES: Readonly<Partial<Record<NotificationPermission, NotificationOptInChoice>>> = {
  ALLOWED: ALLOW,
  BLOCKED: NOT_NOW,
}

/** None as long as the question is open. */
export const getNotificationOptInSelectedValueFromNotificationStatus = (status: NotificationPermission) =>
  CHOICES[status]
