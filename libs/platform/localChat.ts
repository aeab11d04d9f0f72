import { buildEnvironment } from './buildEnvironment'
import { logService } from './serviceLog'
import type { SupportChatKit } from './supportChatKit'

export interface ChatMessage {
  readonly id: number
  readonly isOwn: boolean
  readonly text: string
  /** Milliseconds since the epoch. */
  readonly time: number
}

export interface Conversation {
  /** Oldest first. */
  readonly messages: readonly ChatMessage[]
  readonly unread: number
  /** Milliseconds until the answer that is being written. */
  readonly nextIn?: number
}

const NOTHING: Conversation = { messages: [], unread: 0 }

type Options = { address?: string; request?: typeof fetch }

/**
 * Stands in for the chat of the support desk, and can do the same. The sandbox exchange keeps the conversations and
 * answers by itself. The window is a screen of the app, which `onStart` tells to open.
 */
const createLocalChat = ({
  address = buildEnvironment.SANDBOX_URL,
  request = (...args) => fetch(...args),
}: Options = {}) => {
  let token: string | undefined
  let conversation = NOTHING
  let timer: ReturnType<typeof setTimeout> | undefined
  let draft = ''
  const listeners = new Set<() => void>()
  const countListeners = new Set<(count: number) => void>()
  const starters = new Set<() => void>()

  const accept = (next: Conversation) => {
    const { unread } = conversation
    conversation = next
    listeners.forEach(listener => listener())
    if (next.unread !== unread) countListeners.forEach(listener => listener(next.unread))
    clearTimeout(timer)
    if (next.nextIn !== undefined) timer = setTimeout(() => void ask('GET').catch(() => {}), next.nextIn)
  }

  const ask = async (method: 'GET' | 'POST' | 'PUT', body?: object) => {
    const asked = token
    const response = await request(`${address}/sandbox/chat`, {
      method,
      headers: { Authorization: `Bearer ${asked}`, ...(body && { 'Content-Type': 'application/json' }) },
      body: body && JSON.stringify(body),
    })
    if (!response.ok) throw new Error(`The chat answered ${response.status}`, { cause: response })
    const next = (await response.json()) as Conversation
    // Somebody else may have signed in meanwhile.
    if (asked === token) accept(next)
  }

  const kit: SupportChatKit = {
    async initZendesk() {
      if (!address) throw new Error('Only the sandbox has a chat in place of the native one')
    },
    startChat: () => starters.forEach(start => start()),
    async loginUser(jwt) {
      token = jwt
      await ask('GET')
    },
    async logoutUser() {
      token = undefined
      draft = ''
      accept(NOTHING)
    },
    getUnreadMessageCount: async () => conversation.unread,
    subcribeToUnreadMessageCountChanged: () => undefined,
    enableGettingNewDeviceToken: () => logService('supportChat', 'enablePush'),
    disableGettingNewDeviceToken: () => logService('supportChat', 'disablePush'),
    removeDeviceToken: () => logService('supportChat', 'removeDeviceToken'),
  }

  return {
    isThere: !!address,
    kit,
    onUnreadMessageCountChanged: (listener: (count: number) => void) => {
      countListeners.add(listener)
      return () => void countListeners.delete(listener)
    },
    /** Hears when the window has to open. */
    onStart: (listener: () => void) => {
      starters.add(listener)
      return () => void starters.delete(listener)
    },
    getConversation: () => conversation,
    subscribe: (listener: () => void) => {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    send: (text: string) => ask('POST', { text }),
    /** What was typed and not sent, for who looks something up in the app meanwhile. */
    getDraft: () => draft,
    keepDraft: (text: string) => void (draft = text),
    /** The user has seen all that is there. */
    markRead: () => ask('PUT'),
  }
}

export const localChat = createLocalChat()
