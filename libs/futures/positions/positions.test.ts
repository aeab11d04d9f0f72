import { afterEach, expect, it } from 'vitest'
import { changeSession } from '@veltra/framework/session'
import { startStore } from '@veltra/testing/startStore'
import { keepFuturesAccount$ } from '../session/account.effects'
import { signOutOfFutures } from '../slice/actions'
import type { FuturesPosition } from '../symbols/records'
import { futuresPositionService } from './service'

afterEach(() => futuresPositionService.clear())

it.each([
  ['the session ends', () => changeSession()],
  [
    'the venue’s session ends',
    (dispatch: ReturnType<typeof startStore>['store']['dispatch']) => dispatch(signOutOfFutures()),
  ],
])('forgets the positions of a user when %s', (_when, end) => {
  const { store } = startStore([keepFuturesAccount$])
  futuresPositionService.areKnown = true
  futuresPositionService.positionsSubject$.next({ PF_XBTUSD: { instrument: 'PF_XBTUSD' } as FuturesPosition })
  end(store.dispatch)
  expect(futuresPositionService.getPositions()).toEqual([])
  // An empty list says nothing of the next user.
  expect(futuresPositionService.areKnown).toBe(false)
})
