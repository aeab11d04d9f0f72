import { createSelector } from 'reselect'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import type { ContentCard } from '@veltra/platform/customerMessaging'
import { loadContentCards } from './actions'
import './reducer'

const PREVIEW_LENGTH = 2

/** Null until they have loaded. */
export const contentCardsSelector = ({ contentCards }: RootState) => contentCards.cards
export const isContentCardsLoadingInitiallySelector = (state: RootState) =>
  contentCardsSelector(state) === null
export const loadContentCardsLoadingSelector = createLoadingSelector(loadContentCards)
/** With those that the user has just dismissed. */
export const contentCardsCountSelector = (state: RootState) => contentCardsSelector(state)?.length ?? 0
/** How many of the exchange's messages to the user are unread. */
export const unreadContentCardsCountSelector = ({ contentCards }: RootState) => contentCards.unreadCount

export const notDismissedContentCards = createSelector([contentCardsSelector], cards =>
  cards?.filter(({ dismissed }) => !dismissed),
)
export const hasMoreContentCardsSelector = (state: RootState) =>
  (notDismissedContentCards(state)?.length ?? 0) > PREVIEW_LENGTH
export const contentCardsPreviewSelector = createSelector(
  [notDismissedContentCards],
  (cards): readonly ContentCard[] => cards?.slice(0, PREVIEW_LENGTH) ?? EMPTY_ARRAY,
)
/** They have never been there, and the last load of them failed. */
export const haveContentCardsFailedSelector = ({ contentCards }: RootState) =>
  contentCards.cards === null && contentCards.error !== null
