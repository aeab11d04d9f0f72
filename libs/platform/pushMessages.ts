import {
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  addPushTokenListener,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  scheduleNotificationAsync,
  unregisterForNotificationsAsync,
  type Notification,
  type NotificationResponse,
} from 'expo-notifications'
import { localPushes, type PushMessage } from './localPushes'

export type { PushMessage } from './localPushes'

type Listener = (message: PushMessage) => void

export interface PushMessages {
  /** By which the exchange reaches this device; undefined where nothing can. */
  getToken: () => Promise<string | undefined>
  /** What was sent to the old token reaches nobody from then on. */
  deleteToken: () => Promise<void>
  /** Hears when the device has a new token. Each of these returns what ends the listening. */
  onToken: (listener: (token: string) => void) => () => void
  /** Hears what arrives while the app is in front. */
  onMessage: (listener: Listener) => () => void
  /** Hears which notification the user taps. */
  onOpened: (listener: Listener) => () => void
  /** The notification whose tap has started the app, once. */
  takeLaunching: () => Promise<PushMessage | undefined>
}

/** The service puts the data of a push in other places than the system that of a notification of the app itself. */
const readData = ({ content, trigger }: Notification['request']) => {
  const push = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined
  return { ...content.data, ...push?.payload, ...push?.remoteMessage?.data }
}

const toMessage = ({ request }: Notification): PushMessage => ({
  id: request.identifier,
  title: request.content.title ?? undefined,
  body: request.content.body ?? undefined,
  data: readData(request),
})

/** The system tells of the launching tap twice: when it is asked, and to the first who listens. */
const opened = new Set<string>()
const takeOnce = ({ notification }: NotificationResponse) => {
  const message = toMessage(notification)
  if (opened.has(message.id)) return undefined
  opened.add(message.id)
  return message
}

const listenTo = (subscription: { remove: () => void }) => () => subscription.remove()

const show = ({ id: identifier, title, body, data }: PushMessage) =>
  scheduleNotificationAsync({ identifier, content: { title, body, data }, trigger: null })

export const pushMessages: PushMessages = {
  getToken: async () =>
    localPushes.isThere ? localPushes.getToken() : String((await getDevicePushTokenAsync()).data),
  deleteToken: async () =>
    localPushes.isThere ? localPushes.deleteToken() : unregisterForNotificationsAsync(),
  onToken: listener =>
    localPushes.isThere
      ? () => undefined
      : listenTo(addPushTokenListener(({ data }) => listener(String(data)))),
  onMessage: listener => {
    const stopListening = listenTo(addNotificationReceivedListener(it => listener(toMessage(it))))
    const stopLocal = localPushes.listen(message => void show(message))
    return () => {
      stopListening()
      stopLocal()
    }
  },
  onOpened: listener =>
    listenTo(
      addNotificationResponseReceivedListener(response => {
        const message = takeOnce(response)
        if (message) listener(message)
      }),
    ),
  takeLaunching: async () => {
    const response = getLastNotificationResponse()
    return response ? takeOnce(response) : undefined
  },
}
