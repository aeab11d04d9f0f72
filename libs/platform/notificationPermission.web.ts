import type { SystemPermission } from './notificationPermission'

export type { SystemPermission } from './notificationPermission'

const PERMISSIONS = { granted: 'granted', default: 'denied', denied: 'blocked' } as const

/** A browser's permission is about this browser alone, and tells nothing of the user's phone. */
export const isPermissionOfBrowser: boolean = true

/** Some browsers let only installed pages notify. No question would help there. */
export const getNotificationPermission = async (): Promise<SystemPermission> =>
  'Notification' in window ? PERMISSIONS[Notification.permission] : 'blocked'

const listeners = new Set<() => void>()

export const requestNotificationPermission = async (): Promise<SystemPermission> => {
  if ('Notification' in window) await Notification.requestPermission()
  listeners.forEach(listener => listener())
  return getNotificationPermission()
}

/** No page can open the settings of its browser. */
export const openNotificationSettings = async () => false

export const nameNotifications = async (_name: string) => undefined

/** Tells when the user has answered the browser, or has changed what it says of this page. */
export const onNotificationPermission = (listener: () => void) => {
  const controller = new AbortController()
  navigator.permissions
    ?.query({ name: 'notifications' })
    .then(status => status.addEventListener('change', listener, { signal: controller.signal }))
    // Some browsers don't tell of changes. The next return to the page does.
    .catch(() => undefined)
  listeners.add(listener)
  return () => {
    controller.abort()
    listeners.delete(listener)
  }
}
