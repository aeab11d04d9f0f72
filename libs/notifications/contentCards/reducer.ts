/*
 * Holds the content cards, their unread count and the last load error. The effects send each of
 * these separately, so a failed reload leaves the cards that were there.
 */
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import type { ContentCard } from '@veltra/platform/customerMessaging'
import * as actions from './actions'

interface ContentCardsState {
  /** In the order in which they are shown; null until they have loaded. */
  readonly cards: readonly ContentCard[] | null
  /** Why the last load that failed did so. */
  readonly error: string | null
  readonly unreadCount: number
}

/**
 * Adds the slice to the RootState type, which is what lets the selectors read it.
 */
declare module '@veltra/framework/state' {
  interface RootState {
    contentCards: ContentCardsState
  }
}

const INITIAL_STATE: ContentCardsState = Object.freeze({ cards: null, error: null, unreadCount: 0 })

/**
 * Null cards stay null, and an unknown id changes no card. The unread count isn't touched, so it
 * needs its own action.
 */
const mark = (state: ContentCardsState, id: string, change: Partial<ContentCard>): ContentCardsState => ({
  ...state,
  cards: state.cards && state.cards.map(card => (card.id === id ? { ...card, ...change } : card)),
})

export const contentCardsReducer = createReducer<ContentCardsState>(INITIAL_STATE, on => [
  on(actions.setContentCards, storePayload),
  on(actions.setContentCardsError, storePayload),
  on(actions.setUnreadCardCount, storePayload),
  on(actions.setContentCardViewed, (state, { payload }) => mark(state, payload.id, { viewed: true })),
  on(actions.setContentCardDismissed, (state, { payload }) => mark(state, payload.id, { dismissed: true })),
])
