import { BehaviorSubject, Observable, Subject, type Subscription } from 'rxjs'
import { expect, it } from 'vitest'
import type { Action } from '@veltra/framework/createAction'
import { futuresReducer } from '@veltra/market-data/futuresReducer'
import { createFuturesStatusEffects } from './status.effects'

it('follows the health of the venue while futures are traded in front, and stores only news', () => {
  const toState = (isFront: boolean, isTraded: boolean) => ({
    appShared: {
      appState: isFront ? 'active' : 'background',
      connectionStatus: 'CONNECTED',
      featureFlags: { futuresEnabled: true, futuresTradingEnabled: isTraded },
    },
    futures: futuresReducer(undefined, { type: '' }),
  })
  const state$ = new BehaviorSubject(toState(true, false))
  const messages = new Subject<{ data?: unknown }>()
  const actions: Action[] = []
  let listeners = 0
  const feed = {
    subscribe: () => new Observable<never>(() => (listeners++, () => void listeners--)),
    subscriptionMessages: messages,
  }
  const running: Subscription[] = createFuturesStatusEffects(feed).map(effect =>
    effect(new Subject(), state$ as never).subscribe(action => actions.push(action)),
  )

  const counts = [toState(true, false), toState(true, true), toState(false, true)].map(state => {
    state$.next(state)
    return listeners
  })
  expect(counts).toEqual([0, 1, 0])

  const { status } = state$.value.futures
  messages.next({})
  messages.next({ data: { ...status } })
  messages.next({ data: { ...status, trade: 'maintenance' } })
  expect(actions).toMatchObject([{ payload: { status: { trade: 'maintenance' } } }])
  running.forEach(subscription => subscription.unsubscribe())
})
