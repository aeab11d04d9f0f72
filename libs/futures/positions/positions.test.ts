import { afterEach, expect, it } from 'vitest'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { changeSession } from '@veltra/framework/session'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { createFuturesAccountEffects, keepFuturesAccount$ } from '../session/account.effects'
import { futuresResetSession, setFuturesSignedIn, setOpenOrders, signOutOfFutures } from '../slice/actions'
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

it.each([true, false])(
  'keeps what it knows of a user whose session begins anew, unless their account has gone (%s)',
  async has_account => {
    const client = { signOut: async () => {}, enter: async () => true }
    const lookUpAccount = async () => ({ data: { result: { has_account } } })
    const { lookUpAccount$, signIn$, resetSession$ } = createFuturesAccountEffects(
      client as never,
      lookUpAccount as never,
    )
    const { store } = startStore([lookUpAccount$, signIn$, resetSession$, keepFuturesAccount$])
    const start = [setCsrfAuth('held'), setAuthenticated(true), setFuturesSignedIn(true), setOpenOrders({})]
    start.forEach(store.dispatch)
    futuresPositionService.positionsSubject$.next({ PF_XBTUSD: {} as FuturesPosition })
    const read = () => {
      const { isFuturesSignedIn, openOrders } = store.getState().futures
      return [isFuturesSignedIn, openOrders !== null, futuresPositionService.hasAtLeastOnePosition()]
    }
    store.dispatch(futuresResetSession())
    expect(read()).toEqual([false, true, true])
    await createClock().pass()
    expect(read()).toEqual([has_account, has_account, has_account])
  },
)
