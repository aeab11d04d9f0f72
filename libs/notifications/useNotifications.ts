import { toCome } from '@veltra/framework/toCome'

/** Keeps the permission in the store in step with the one that the operating system reports. */
export const useNotifications = toCome('The permission to notify, followed', () => undefined)
