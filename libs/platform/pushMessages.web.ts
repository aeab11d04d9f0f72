import { localPushes } from './localPushes'
import type { PushMessage, PushMessages } from './pushMessages'

export type { PushMessage, PushMessages } from './pushMessages'

const openedListeners = new Set<(message: PushMessage) => void>()

/** All tabs get the message; by its tag the browser shows it once. */
const show = (message: PushMessage) => {
  const { id, title = '', body } = message
  try {
    const notification = new Notification(title, { body, tag: id })
    notification.onclick = () => {
      window.focus()
      notification.close()
      openedListeners.forEach(listener => listener(message))
    }
  } catch {
    // Browsers on phones let no page notify by itself. The app still tells of it when it is in front.
  }
}

/** Browsers notify as long as the app is open, also behind other pages. */
export const pushMessages: PushMessages = {
  getToken: async () => localPushes.getToken(),
  deleteToken: async () => localPushes.deleteToken(),
  onToken: () => () => undefined,
  onMessage: listener =>
    localPushes.listen(message => {
      show(message)
      if (document.visibilityState === 'visible') listener(message)
    }),
  onOpened: listener => {
    openedListeners.add(listener)
    return () => void openedListeners.delete(listener)
  },
  takeLaunching: async () => undefined,
}
