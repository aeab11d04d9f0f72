/*
 * Carries the traffic between pages, effects and reducer. Loading, marking and dismissing are
 * requests that the effects pick up and answer with the set actions, which are the ones the
 * reducer stores.
 */
import { createAction } from '@veltra/framework/createAction'
import type { ContentCard } from '@veltra/platform/customerMessaging'

export const loadContentCards = createAction('CONTENT_CARDS/LOAD')
export const markContentCardAsViewed = createAction(
  'CONTENT_CARDS/MARK_CONTENT_CARD_AS_VIEWED',
  (id: string) => ({ id }),
)
export const dismissContentCard = createAction('CONTENT_CARDS/DISMISS', (id: string) => ({ id }))

export const setContentCards = createAction(
  'contentCards/setContentCards',
  (cards: readonly ContentCard[]) => ({ cards }),
)
export const setContentCardsError = createAction('contentCards/setContentCardsError', (error: string) => ({
  error,
}))
/**
 * The count travels apart from the cards: marking a card as viewed in the state doesn't lower it,
 * so the effects send both.
 */
export const setUnreadCardCount = createAction('contentCards/setUnreadCardCount', (unreadCount: number) => ({
  unreadCount,
}))
export const setContentCardViewed = createAction('contentCards/setContentCardViewed', (id: string) => ({
  id,
}))
export const setContentCardDismissed = createAction('contentCards/setContentCardDismissed', (id: string) => ({
  id,
}))
