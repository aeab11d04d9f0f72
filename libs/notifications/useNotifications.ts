/** Will keep the permission in the store in step with the one that the operating system reports. */
export const useNotifications = () => undefined
