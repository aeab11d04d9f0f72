import { filter, mergeMap, type SchedulerLike } from 'rxjs'
import { whenSettled } from '@veltra/api/whenSettled'
import { earnSetAllocateStrategyResult, earnSetDeallocateStrategyResult } from '@veltra/earn/actions'
import { ofType, type Effect } from '@veltra/framework/effects'
import { reloadLedger } from '@veltra/portfolio/ledger/reloadLedger'

/** Has the history that is open show what was staked or unstaked, which it tells some time later. */
export const createStakingHistory =
  (scheduler?: SchedulerLike): Effect =>
  (action$, state$) =>
    action$.pipe(
      ofType<typeof earnSetAllocateStrategyResult | typeof earnSetDeallocateStrategyResult>(
        earnSetAllocateStrategyResult,
        earnSetDeallocateStrategyResult,
      ),
      filter(({ payload }) => payload.result === true),
      whenSettled(scheduler),
      mergeMap(() => reloadLedger(state$.value)),
    )
