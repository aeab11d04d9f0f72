/*
 * Gathers the effects of withdrawals into one list, all built around one client and one scheduler.
 * Loads, address changes and the withdrawal itself come from their own factories. The two effects
 * written here send no request: they watch the state or the app's focus and answer with actions.
 * Coming back from the background clears the limits, and a flip of the orchestration switch asks
 * for all methods again, which the loads then carry out.
 */
import { asyncScheduler, distinctUntilChanged, filter, map, pairwise, skip, type SchedulerLike } from 'rxjs'
import { activateDepositRequest } from '@veltra/api/operations/deposits'
import * as operations from '@veltra/api/operations/withdrawals'
import { appStateChanged, appStateSelector } from '@veltra/app-shared/appShared'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { ofType, type Effect } from '@veltra/framework/effects'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { clearWithdrawalStatus, loadAllWithdrawalMethods } from './actions'
import { createAddressEffects } from './addresses.effects'
import { createLoads } from './loads.effects'
import { temporaryFeatureFlagsSelector } from './selectors'
import { createSentAddresses } from './sentAddresses'
import { createWithdrawEffect } from './withdraw.effects'

/** The limits may be others by the time the user comes back. A call or a glance at the notifications is no absence. */
export const clearWithdrawalStatusOnRefocus$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(appStateChanged),
    map(({ payload }) => payload.appState),
    filter(appState => appState === 'background' || appState === 'active'),
    pairwise(),
    filter(
      ([before, now]) =>
        before === 'background' && now === 'active' && appStateSelector(state$.value) === 'active',
    ),
    map(() => clearWithdrawalStatus()),
  )

/**
 * A load under way counts as well, since it may have been asked for with the old value of the
 * switch. With neither, there is nothing to replace, and a later load reads the switch itself.
 */
const hasMethods = (state: RootState) =>
  Object.keys(state.withdrawal.methods).length > 0 ||
  loadingActionSelector(state, loadAllWithdrawalMethods.type)

/** The exchange lists other methods with orchestration than without. */
const reloadMethodsOnSwitch$: Effect = (_action$, state$) =>
  state$.pipe(
    map(state => temporaryFeatureFlagsSelector(state).enableWithdrawalOrchestration),
    distinctUntilChanged(),
    skip(1),
    filter(() => isAuthenticatedSelector(state$.value) && hasMethods(state$.value)),
    map(() => loadAllWithdrawalMethods(true)),
  )

type WithdrawalClient = typeof operations & { activateDepositRequest: typeof activateDepositRequest }

export const createWithdrawalEffects = (
  client: WithdrawalClient,
  scheduler: SchedulerLike = asyncScheduler,
): readonly Effect[] => {
  // The address load and the address effects must get the same instance. With one each, nothing
  // that the address effects keep in theirs would reach the correction that the load applies to
  // its list.
  const sentAddresses = createSentAddresses(() => scheduler.now())
  return [
    ...createLoads(client, sentAddresses, scheduler),
    ...createAddressEffects(client, sentAddresses, scheduler),
    createWithdrawEffect(client, scheduler),
    clearWithdrawalStatusOnRefocus$,
    reloadMethodsOnSwitch$,
  ]
}

export const withdrawalEffects = createWithdrawalEffects({ ...operations, activateDepositRequest })
