import { orderBy } from 'es-toolkit/array'
import { EMPTY, from, mergeMap } from 'rxjs'
import { createSentSettings } from '@veltra/api/sentSettings'
import { trackingService } from '@veltra/app-shared/tracking'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { runInSession } from '@veltra/framework/session'
import { customerMessaging, type ContentCard } from '@veltra/platform/customerMessaging'
import * as actions from './actions'
import { contentCardsSelector } from './selectors'

export const countUnreadCards = (cards: readonly ContentCard[] | null) =>
  cards?.filter(({ viewed }) => !viewed).length ?? 0

const LONGEST_WAIT_IN_MS = 10_000

interface Services {
  messaging: Pick<
    typeof customerMessaging,
    'getContentCards' | 'logContentCardImpression' | 'logContentCardDismissed'
  >
  /** Resolves once the messaging service knows who the user is. Before, it has the cards of the last one. */
  whenIdentified: () => Promise<void>
}

type Marks = Partial<Pick<ContentCard, 'viewed' | 'dismissed'>>

/** Brings the messages that the exchange has for the user, and tells which of them were seen or put away. */
export const createContentCardsEffects = ({ messaging, whenIdentified }: Services): readonly Effect[] => {
  /** By the id of the card. The service may tell them some time later. */
  const marks = createSentSettings<Readonly<Record<string, Marks>>>()
  const load$ = createLoadingStateEpic(
    actions.loadContentCards,
    () =>
      runInSession(async checkSession => {
        await whenIdentified()
        checkSession()
        const correct = marks.beginRead()
        const cards = await messaging.getContentCards()
        const marked = correct({})
        return cards.map(card => ({ ...card, ...marked[card.id] }))
      }),
    cards => [
      actions.setContentCards(orderBy(cards, ['pinned', 'created'], ['desc', 'desc'])),
      actions.setUnreadCardCount(countUnreadCards(cards)),
    ],
    {
      // Who the user is may stay unknown while the exchange is in trouble, and the page shows more than these.
      timeout: LONGEST_WAIT_IN_MS,
      filter: (_action, state) => isAuthenticatedSelector(state),
      cancelStream: filterSignOutAction,
      onCatchError: error =>
        actions.setContentCardsError(error instanceof Error ? error.message : String(error)),
    },
  )

  const markAsViewed$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.markContentCardAsViewed),
      mergeMap(({ payload: { id } }) => {
        messaging.logContentCardImpression(id)
        marks.keep({ [id]: { viewed: true } })
        const cards = contentCardsSelector(state$.value)
        if (cards?.find(card => card.id === id)?.viewed) return EMPTY
        const others = cards?.filter(card => card.id !== id) ?? null
        return from([actions.setContentCardViewed(id), actions.setUnreadCardCount(countUnreadCards(others))])
      }),
    )

  const dismiss$: Effect = action$ =>
    action$.pipe(
      ofType(actions.dismissContentCard),
      mergeMap(({ payload: { id } }) => {
        messaging.logContentCardDismissed(id)
        marks.keep({ [id]: { viewed: true, dismissed: true } })
        return from([actions.setContentCardDismissed(id), actions.loadContentCards()])
      }),
    )

  return [load$, markAsViewed$, dismiss$]
}

export const contentCardsEffects = createContentCardsEffects({
  messaging: customerMessaging,
  whenIdentified: trackingService.whenIdentified,
})
