/*
 * Answers the app's messaging calls from a store of cards and a service log. Naming a user
 * switches the store to that user, and seeing or dismissing a card marks it there; both are logged
 * as well. Language, events, attributes, push state and flushes are only logged.
 */
import { createLocalCards } from './localCards'
import { logService } from './serviceLog'

const log = (call: string, data?: unknown) => logService('customerMessaging', call, data)

export type { ContentCard } from './localCards'

/**
 * Made once when the module loads, so all callers share the same cards and the same current user.
 */
const cards = createLocalCards()

export const customerMessaging = {
  changeUser: (userId: string) => {
    cards.changeUser(userId)
    log('changeUser', { userId })
  },
  setLanguage: (language: string) => log('setLanguage', { language }),
  logCustomEvent: (name: string, properties?: Record<string, unknown>) =>
    log('logCustomEvent', { name, properties }),
  setCustomUserAttribute: (name: string, value: string | number | boolean) =>
    log('setCustomUserAttribute', { name, value }),
  setPushSubscription: (state: 'subscribed' | 'unsubscribed') => log('setPushSubscription', { state }),
  requestImmediateDataFlush: () => log('requestImmediateDataFlush'),
  /** Link of the message that opened the app, or null. */
  getInitialUrl: async (): Promise<string | null> => null,
  /** Of the user who was named last. */
  getContentCards: cards.getCards,
  // Takes only the card's id, so the user has to be named through `changeUser` beforehand.
  logContentCardImpression: (id: string) => {
    cards.mark(id, 'viewed')
    log('logContentCardImpression', { id })
  },
  logContentCardDismissed: (id: string) => {
    cards.mark(id, 'dismissed')
    log('logContentCardDismissed', { id })
  },
  // Unlike a view or a dismissal, a click leaves the card's mark as it was.
  logContentCardClicked: (id: string) => log('logContentCardClicked', { id }),
}
