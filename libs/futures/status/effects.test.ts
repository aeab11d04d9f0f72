import { Observable, Subject } from 'rxjs'
import { expect, it } from 'vitest'
import { appStateChanged, setFeatureFlags } from '@veltra/app-shared/appShared'
import type { Action } from '@veltra/framework/createAction'
import { startStore } from '@veltra/testing/startStore'
import { setFuturesStatus } from '../slice/actions'
import { createFuturesStatusEffects } from './effects'

it('follows the health of the venue while futures are traded in front, and stores only news', () => {
  const messages = new Subject<{ data?: unknown }>()
  let listeners = 0
  const feed = {
    subscribe: () => new Observable<never>(() => (listeners++, () => void listeners--)),
    subscriptionMessages: messages,
  }
  const { store, dispatched } = startStore(createFuturesStatusEffects(feed))
  const countAfter = (action: Action) => (store.dispatch(action), listeners)
  expect([
    countAfter(setFeatureFlags({ futuresEnabled: true, futuresTradingEnabled: false })),
    countAfter(setFeatureFlags({ futuresEnabled: true, futuresTradingEnabled: true })),
    countAfter(appStateChanged('background')),
  ]).toEqual([0, 1, 0])

  const { status } = store.getState().futures
  dispatched.length = 0
  messages.next({})
  messages.next({ data: { ...status } })
  messages.next({ data: { ...status, trade: 'maintenance' } })
  expect(dispatched).toMatchObject([{ payload: { status: { trade: 'maintenance' } } }])
  // What a logout leaves is no news of the venue.
  store.dispatch(setFuturesStatus(status))
  expect(store.getState().futures.status.trade).toBe('maintenance')
})
