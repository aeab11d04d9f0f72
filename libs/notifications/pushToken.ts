import { toCome } from '@veltra/framework/toCome'

/** Has the system hand out this device's token for pushes once more, and resolves to it where the app gets to see it. */
export const refreshDeviceToken: () => Promise<string | undefined> = toCome(
  'The token for pushes, handed out once more',
  async () => undefined,
)
