import { asyncScheduler, filter, mergeMap, takeUntil, timer, type SchedulerLike } from 'rxjs'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { earnSetAllocateStrategyResult, earnSetDeallocateStrategyResult } from '@veltra/earn/actions'
import { ofType, type Effect } from '@veltra/framework/effects'
import { sessionChange$ } from '@veltra/framework/session'
import { reloadLedger } from '@veltra/portfolio/ledger/reloadLedger'

/** Has the history that is open show what was staked or unstaked, which it tells some time later. */
export const createStakingHistory =
  (scheduler: SchedulerLike = asyncScheduler): Effect =>
  (action$, state$) =>
    action$.pipe(
      ofType<typeof earnSetAllocateStrategyResult | typeof earnSetDeallocateStrategyResult>(
        earnSetAllocateStrategyResult,
        earnSetDeallocateStrategyResult,
      ),
      filter(({ payload }) => payload.result === true),
      mergeMap(() => timer(SETTLED_AFTER_MS, scheduler).pipe(takeUntil(sessionChange$))),
      mergeMap(() => reloadLedger(state$.value)),
    )
