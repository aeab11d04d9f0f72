import {
  asyncScheduler,
  catchError,
  defer,
  first,
  map,
  repeat,
  timeout,
  timer,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { isRefusal } from './errorCodes/isRefusal'
import { SETTLED_AFTER_MS } from './sentSettings'

const PATIENCE_IN_MS = 10_000
const PAUSE_IN_MS = 1000

interface Change<Answer> {
  send: () => Promise<Answer>
  /** Asks the exchange what holds. */
  isSaved: () => Promise<boolean>
  scheduler?: SchedulerLike
}

/** Asks until the change is there, or should long have been. */
const lookForChange = (isSaved: () => Promise<boolean>, scheduler: SchedulerLike) => {
  const settledAt = scheduler.now() + SETTLED_AFTER_MS
  return defer(() => {
    const isLast = scheduler.now() >= settledAt
    return defer(isSaved).pipe(
      timeout({ each: PATIENCE_IN_MS, scheduler }),
      map(isMade => ({ isMade, isLast })),
    )
  }).pipe(
    repeat({ delay: () => timer(PAUSE_IN_MS, scheduler) }),
    first(({ isMade, isLast }) => isMade || isLast),
    map(({ isMade }) => isMade),
  )
}

/** Changes a setting, and fails only if it stays as it was: when just the answer gets lost, the exchange is asked what holds. */
export const saveSetting = <Answer>({
  send,
  isSaved,
  scheduler = asyncScheduler,
}: Change<Answer>): Observable<Answer | undefined> =>
  defer(send).pipe(
    timeout({ each: PATIENCE_IN_MS, scheduler }),
    catchError((error: unknown) => {
      if (isRefusal(error)) throw error
      return lookForChange(isSaved, scheduler).pipe(
        map(isMade => {
          if (!isMade) throw error
          return undefined
        }),
      )
    }),
  )
