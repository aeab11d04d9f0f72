import { Subject } from 'rxjs'
import { expect, it, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import type { Action } from '@veltra/framework/createAction'
import { config } from '@veltra/funding/withdrawals/configuration'
import { initWithdrawalConfig } from './initWithdrawalConfig'

it.each([
  ['an answer', BalancesActions.store({}, {})],
  ['the feed', BalancesActions.updateBalances({}, {})],
  ['a failure', BalancesActions.fetchError('Bad gateway')],
])('holds a withdrawal up no longer than until %s tells of the balances', (_who, news) => {
  initWithdrawalConfig()
  const action$ = new Subject<Action>()
  const complete = vi.fn()
  config.afterWithdrawalCreated$?.(action$, undefined as never, 'XBT').subscribe({ complete })
  action$.next(BalancesActions.fetch())
  expect(complete).not.toHaveBeenCalled()
  action$.next(news)
  expect(complete).toHaveBeenCalledOnce()
})
