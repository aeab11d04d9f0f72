import {
  asyncScheduler,
  distinctUntilChanged,
  filter,
  ignoreElements,
  map,
  merge,
  of,
  pairwise,
  switchMap,
  take,
  tap,
  timer,
  type SchedulerLike,
} from 'rxjs'
import { CANADA_CERTIFICATION_2MIN_DELAY } from '@veltra/app-shared/storageKeys'
import { filterSignOutAction } from '@veltra/authentication/auth'
import { ofType, type Effect } from '@veltra/framework/effects'
import { syncStorageService } from '@veltra/framework/storage'
import {
  setCanadaClientCertificationSuccess,
  submitCanadaClientCertification,
} from '@veltra/user-account/marginEligibility/actions'
import { remainingAcquisitionLimitSelector } from './selectors'

const LONGEST_DELAY_MS = 120_000

const setDelayed = (isDelayed: boolean) => syncStorageService.set(CANADA_CERTIFICATION_2MIN_DELAY, isDelayed)

/**
 * The higher limit of an eligible investor takes a while to come. Until then the app says so, also after a restart, but no
 * longer than that, and not to the next user.
 */
export const createLimitDelayEffect =
  (scheduler: SchedulerLike = asyncScheduler): Effect =>
  (action$, state$) => {
    const certified$ = action$.pipe(
      ofType(submitCanadaClientCertification),
      switchMap(({ payload }) =>
        action$.pipe(
          ofType(setCanadaClientCertificationSuccess),
          take(1),
          filter(() => payload.certificationType === 'eligible'),
        ),
      ),
      tap(() => setDelayed(true)),
    )
    const rise$ = state$.pipe(
      map(remainingAcquisitionLimitSelector),
      distinctUntilChanged(),
      pairwise(),
      // Before the exchange has told the limit, it is nothing.
      filter(([before, now]) => before > 0 && now > before),
    )
    const timeout$ = merge(of('the start of the app'), certified$).pipe(
      switchMap(() => timer(LONGEST_DELAY_MS, scheduler)),
    )
    return merge(rise$, timeout$, action$.pipe(filterSignOutAction)).pipe(
      filter(() => !!syncStorageService.getBoolean(CANADA_CERTIFICATION_2MIN_DELAY)),
      tap(() => setDelayed(false)),
      ignoreElements(),
    )
  }
