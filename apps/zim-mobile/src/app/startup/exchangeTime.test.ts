import { Observable, Subject } from 'rxjs'
import { expect, it } from 'vitest'
import { appStateChanged, connectionStatusChanged } from '@veltra/app-shared/appShared'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { runEffect, stateAfter } from '../../testing'
import { createTimeEffect } from './exchangeTime.effects'

it('follows the feed that tells the time until it has, each time the user comes back', () => {
  const subscriptionMessages = new Subject<FeedMessage>()
  let followers = 0
  const following = new Observable<never>(() => {
    followers += 1
    return () => (followers -= 1)
  })
  const stateIn = (appState: 'active' | 'background') =>
    stateAfter(connectionStatusChanged('CONNECTED'), appStateChanged(appState))
  const { setState } = runEffect(
    createTimeEffect({ subscribe: () => following, subscriptionMessages }),
    stateIn('active'),
  )
  expect(followers).toBe(1)
  subscriptionMessages.next({ event: 'subscribed', feed: 'heartbeat' })
  expect(followers).toBe(1)
  subscriptionMessages.next({ feed: 'heartbeat', time: 1 })
  expect(followers).toBe(0)
  setState(stateIn('background'))
  setState(stateIn('active'))
  expect(followers).toBe(1)
})
