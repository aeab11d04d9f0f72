import type { Observable } from 'rxjs'
import type { Action } from '@veltra/framework/createAction'
import type { StateStream } from '@veltra/framework/effects'

interface WithdrawalConfig {
  /** Brings up to date what an accepted withdrawal has changed. The withdrawal is under way until this completes. */
  afterWithdrawalCreated$?: (
    action$: Observable<Action>,
    state$: StateStream,
    asset: string,
  ) => Observable<Action>
}

/** What withdrawals need of packages that build on this one. */
export const config: WithdrawalConfig = {}

export const setWithdrawalConfig = (configuration: WithdrawalConfig) =>
  void Object.assign(config, configuration)
