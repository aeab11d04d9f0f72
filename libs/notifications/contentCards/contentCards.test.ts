/*
 * Runs the content card effects in a real store against a mocked messaging service. The start
 * helper signs a user in and asks for the cards, but leaves the load waiting until the test calls
 * tellUser. Each test then lets the clock pass and reads the state or the selectors.
 */
import { expect, it, vi } from 'vitest'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { changeSession } from '@veltra/framework/session'
import type { ContentCard } from '@veltra/platform/customerMessaging'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import * as actions from './actions'
import { createContentCardsEffects } from './effects'
import * as selectors from './selectors'

const cardOf = (id: string, change: Partial<ContentCard> = {}): ContentCard => ({
  id,
  created: 1,
  pinned: false,
  viewed: false,
  dismissed: false,
  dismissible: true,
  ...change,
})

const start = async (...cards: ContentCard[]) => {
  const clock = createClock()
  let tellUser = () => {}
  // The executor runs at once, so tellUser is already the promise's resolve when start hands it
  // out.
  const identified = new Promise<void>(resolve => (tellUser = resolve))
  const messaging = {
    getContentCards: vi.fn(async () => cards),
    logContentCardImpression: vi.fn(),
    logContentCardDismissed: vi.fn(),
  }
  const { store } = startStore(createContentCardsEffects({ messaging, whenIdentified: () => identified }))
  changeSession()
  // The load is filtered by isAuthenticatedSelector, so a request sent before this would be
  // dropped.
  store.dispatch(setAuthenticated(true))
  store.dispatch(setCsrfAuth('held'))
  store.dispatch(actions.loadContentCards())
  await clock.pass()
  return { clock, messaging, store, tellUser, getState: () => store.getState().contentCards }
}

const getPreview = (state: Parameters<typeof selectors.contentCardsPreviewSelector>[0]) =>
  selectors.contentCardsPreviewSelector(state).map(({ id }) => id)

it('fetches no messages before their service knows who the user is', async () => {
  const { clock, getState, messaging, tellUser } = await start(cardOf('mine'))
  expect(messaging.getContentCards).not.toHaveBeenCalled()
  tellUser()
  await clock.pass()
  expect(getState()).toMatchObject({ cards: [{ id: 'mine' }], unreadCount: 1 })
})

it('lets go of a user who has left meanwhile', async () => {
  const { clock, messaging, tellUser } = await start(cardOf('of the last one'))
  // The load still waits for the identity here. Its checkSession comes right after that wait, and
  // so ends it before any cards are fetched.
  changeSession()
  tellUser()
  await clock.pass()
  expect(messaging.getContentCards).not.toHaveBeenCalled()
})

it('shows what is pinned first, then the newest, and counts what is unread', async () => {
  const { clock, getState, messaging, store, tellUser } = await start(
    cardOf('old', { created: 2 }),
    cardOf('new', { created: 3 }),
    cardOf('pinned', { pinned: true }),
  )
  tellUser()
  await clock.pass()
  // The pinned card leads although its created of 1 is the lowest; then 3 comes before 2. The
  // preview holds two, so the third card is what makes hasMore true.
  expect(getPreview(store.getState())).toEqual(['pinned', 'new'])
  expect(selectors.hasMoreContentCardsSelector(store.getState())).toBe(true)

  store.dispatch(actions.markContentCardAsViewed('new'))
  // Three unread cards less this one make 2. The repeat finds the card viewed already and sends no
  // further action.
  store.dispatch(actions.markContentCardAsViewed('new'))
  expect(getState().unreadCount).toBe(2)

  // Used up by the reload that the dismissal itself sets off.
  messaging.getContentCards.mockRejectedValueOnce(new Error('Gone'))
  store.dispatch(actions.dismissContentCard('pinned'))
  // True before the clock passes: the card is flagged in the state first, and the reload comes
  // after.
  expect(getPreview(store.getState())).toEqual(['new', 'old'])
  await clock.pass()
  // A failed load stores its error and leaves the cards alone. All three are still there, since a
  // dismissed card is only flagged.
  expect(getState()).toMatchObject({ error: 'Gone', cards: { length: 3 } })
  // The service may still have it.
  store.dispatch(actions.loadContentCards())
  await clock.pass()
  // The mock returns the pinned card undismissed again; the mark kept by the effects is laid over
  // it.
  expect(getPreview(store.getState())).toEqual(['new', 'old'])
})
