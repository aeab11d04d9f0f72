import { logService } from './serviceLog'

const log = (call: string, data?: unknown) => logService('customerMessaging', call, data)

export type ContentCard = {
  id: string
  title?: string
  cardDescription?: string
  url?: string
  created: number
  pinned: boolean
  viewed: boolean
  dismissed: boolean
  /** The user may put it away. */
  dismissible: boolean
  extras: Record<string, string>
}

export const customerMessaging = {
  changeUser: (userId: string) => log('changeUser', { userId }),
  setLanguage: (language: string) => log('setLanguage', { language }),
  logCustomEvent: (name: string, properties?: Record<string, unknown>) =>
    log('logCustomEvent', { name, properties }),
  setCustomUserAttribute: (name: string, value: string | number | boolean) =>
    log('setCustomUserAttribute', { name, value }),
  setPushSubscription: (state: 'subscribed' | 'unsubscribed') => log('setPushSubscription', { state }),
  requestImmediateDataFlush: () => log('requestImmediateDataFlush'),
  /** Link of the message that opened the app, or null. */
  getInitialUrl: async (): Promise<string | null> => null,
  getContentCards: async (): Promise<ContentCard[]> => [],
  logContentCardImpression: (id: string) => log('logContentCardImpression', { id }),
  logContentCardDismissed: (id: string) => log('logContentCardDismissed', { id }),
  logContentCardClicked: (id: string) => log('logContentCardClicked', { id }),
}
