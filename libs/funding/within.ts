import { defer, finalize, firstValueFrom, from, timeout, type SchedulerLike } from 'rxjs'

/** Fails when there is no answer after so many milliseconds, and then sends nothing any more. */
export const within = <Answer>(
  milliseconds: number,
  send: (signal: AbortSignal) => Promise<Answer>,
  scheduler?: SchedulerLike,
): Promise<Answer> =>
  firstValueFrom(
    defer(() => {
      const controller = new AbortController()
      return from(send(controller.signal)).pipe(
        timeout({ each: milliseconds, scheduler }),
        finalize(() => controller.abort()),
      )
    }),
  )
