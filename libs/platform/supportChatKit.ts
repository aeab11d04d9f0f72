/** What the native module of the support desk can do, under the module's own names. Each call may fail. */
export interface SupportChatKit {
  initZendesk: (channelKey: string) => Promise<unknown>
  /** Shows the chat over the app. */
  startChat: () => unknown
  /** Tells the desk who the user is, with a token of the exchange. */
  loginUser: (jwt: string) => Promise<unknown>
  logoutUser: () => Promise<unknown>
  getUnreadMessageCount: () => Promise<number>
  /** Has the module report each change of the count from now on. */
  subcribeToUnreadMessageCountChanged: () => unknown
  /** Lets the desk notify the user on this device. */
  enableGettingNewDeviceToken: () => unknown
  disableGettingNewDeviceToken: () => unknown
  updateDeviceToken?: (token: string) => unknown
  removeDeviceToken: () => unknown
  getInitialUrl?: () => Promise<string | null>
}

type CountListener = (count: number) => void

export interface SupportChat {
  /** Builds without the native module have a chat only in the sandbox. */
  isThere: boolean
  kit: SupportChatKit
  /** Returns what ends the listening. */
  onUnreadMessageCountChanged: (listener: CountListener) => () => void
}
