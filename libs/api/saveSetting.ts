import {
  asyncScheduler,
  catchError,
  defer,
  from,
  map,
  timeout,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { isRefusal } from './errorCodes/isRefusal'

const PATIENCE_IN_MS = 10_000

interface Change<Answer> {
  send: () => Promise<Answer>
  /** Asks the exchange what holds. */
  isSaved: () => Promise<boolean>
  scheduler?: SchedulerLike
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
      return from(isSaved()).pipe(
        timeout({ each: PATIENCE_IN_MS, scheduler }),
        map(isMade => {
          if (!isMade) throw error
          return undefined
        }),
      )
    }),
  )
