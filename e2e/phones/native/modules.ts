import { NativeModules } from 'react-native'
import { cookies } from './http'

const nothing = () => undefined
const events = { addListener: nothing, removeListeners: nothing }

/** What the chat of the support desk was asked to do. */
export const chatCalls: string[] = []
const answerChat = (call: string, answer?: unknown) => async () => {
  chatCalls.push(call)
  return answer
}

/** The user takes the date that the system's dialog shows first. */
const DatePicker = {
  open: async ({ value }: { value: number }) => ({ action: 'dateSetAction', timestamp: value, utcOffset: 0 }),
}

/** What the packages with a native side of their own ask of it, by the name of the module. */
Object.assign(NativeModules, {
  CookieManager: {
    getCookies: async () => Object.fromEntries([...cookies].map(([name, value]) => [name, { name, value }])),
    async setCookie(
      _origin: string,
      { name, value, maxAge }: { name: string; value: string; maxAge?: number },
    ) {
      if (maxAge === 0) cookies.delete(name)
      else cookies.set(name, value)
      return true
    },
    clearByName: async (_origin: string, name: string) => cookies.delete(name),
  },
  RNCDatePicker: DatePicker,
  RNCTimePicker: DatePicker,
  RNCMaterialDatePicker: DatePicker,
  RNCMaterialTimePicker: DatePicker,
  RNCNetInfo: { ...events, getCurrentState: async () => ({ type: 'wifi', isConnected: true }) },
  RNCSafeAreaContext: {
    getConstants: () => ({
      initialWindowMetrics: {
        frame: { x: 0, y: 0, width: 390, height: 844 },
        insets: { top: 47, right: 0, bottom: 34, left: 0 },
      },
    }),
  },
  RNCWebViewModule: {},
  ZendeskMessagingModule: {
    ...events,
    initZendesk: answerChat('initialize'),
    loginUser: answerChat('log in'),
    logoutUser: answerChat('log out'),
    startChat: answerChat('open'),
    getUnreadMessageCount: async () => 2,
    subcribeToUnreadMessageCountChanged: nothing,
    enableGettingNewDeviceToken: nothing,
    disableGettingNewDeviceToken: nothing,
    removeDeviceToken: nothing,
  },
})
