import { pushMessages } from '@veltra/platform/pushMessages'

/** Has the system hand out this device's token for pushes once more, and resolves to it where the app gets to see it. */
export const refreshDeviceToken = () => pushMessages.getToken()
