import { recordError } from '@veltra/app-shared/recordError'
import { watchSession } from '@veltra/framework/session'
import { buildEnvironment } from '@veltra/platform/buildEnvironment'
import { errorReporting } from '@veltra/platform/errorReporting'
import { isAndroid } from '@veltra/platform/os'
import { supportChat } from '@veltra/platform/supportChat'
import type { SupportChat } from '@veltra/platform/supportChatKit'
import { unreadMessages } from './unreadMessages'

const CHANNEL_KEY = isAndroid ? 'ZENDESK_CHANNEL_KEY_ANDROID' : 'ZENDESK_CHANNEL_KEY_IOS'

/** Drives the chat of the support desk, and keeps the count of unread answers. */
export class ZendeskMessagingService {
  initialized = false
  loggedIn = false
  /** While one user takes the place of another, the desk reports counts of both. */
  private ignoreUnreadMessageCountChanges = false
  private unreadMessageCountChangedSubscription?: () => void
  private lastLogin = 0

  constructor(private readonly chat: SupportChat = supportChat) {}

  /** Resolves to whether the chat can be used. */
  async initialize() {
    try {
      await this.chat.kit.initZendesk(buildEnvironment[CHANNEL_KEY] ?? '')
      this.subcribeToUnreadMessageCountChanged()
      this.initialized = true
    } catch (error) {
      errorReporting.captureException(error)
    }
    return this.initialized
  }

  startChat() {
    this.chat.kit.startChat()
  }

  async loginUser(jwt: string) {
    const isOver = watchSession()
    const login = ++this.lastLogin
    const isLast = () => login === this.lastLogin
    this.ignoreUnreadMessageCountChanges = true
    try {
      await this.chat.kit.loginUser(jwt)
      this.loggedIn = true
    } finally {
      if (isLast()) this.ignoreUnreadMessageCountChanges = false
    }
    // The user has left meanwhile, when there was nobody yet to log out.
    if (isOver() && isLast()) await this.logoutUser()
    else this.readUnreadMessageCount()
  }

  /** Resolves to false when nobody was logged in. */
  async logoutUser() {
    unreadMessages.set(0)
    if (!this.initialized || !this.loggedIn) return false
    const login = this.lastLogin
    await this.chat.kit.logoutUser()
    if (login === this.lastLogin) this.loggedIn = false
    return true
  }

  subcribeToUnreadMessageCountChanged() {
    this.unreadMessageCountChangedSubscription?.()
    this.unreadMessageCountChangedSubscription = this.chat.onUnreadMessageCountChanged(
      this.onUnreadMessageCountChanged,
    )
    this.readUnreadMessageCount()
    this.chat.kit.subcribeToUnreadMessageCountChanged()
  }

  /** Lets the desk notify the user of its answers, or not. Phones hand the token for that to the desk by themselves. */
  async toggleZendeskPushNotifications(isOn: boolean, refreshDeviceToken: () => Promise<string | undefined>) {
    const { kit } = this.chat
    if (!isOn) {
      kit.disableGettingNewDeviceToken()
      kit.removeDeviceToken()
      return
    }
    kit.enableGettingNewDeviceToken()
    const token = await refreshDeviceToken()
    if (isAndroid && token) kit.updateDeviceToken?.(token)
  }

  /** The address of the message that opened the app. */
  async getInitialUrl() {
    return this.chat.kit.getInitialUrl?.()
  }

  private readUnreadMessageCount() {
    this.chat.kit.getUnreadMessageCount().then(this.onUnreadMessageCountChanged).catch(recordError)
  }

  /** What the desk counts for somebody who has left is no concern of the next user. */
  private readonly onUnreadMessageCountChanged = (count: number) => {
    if (this.loggedIn && !this.ignoreUnreadMessageCountChanges) unreadMessages.set(count)
  }
}

export const zendeskMessagingService = new ZendeskMessagingService()
