import { defer, firstValueFrom, map, race, Subject } from 'rxjs'
import { SessionEnded } from './SessionEnded'

let count = 0
const change = new Subject<void>()

/** Emits at each sign-in and sign-out, before anything else hears of it. What is kept of the user is forgotten then. */
export const sessionChange$ = change.asObservable()

export const changeSession = () => {
  count += 1
  change.next()
}

export const getSession = () => count

export const subscribeToSession = (listener: () => void) => {
  const subscription = change.subscribe(listener)
  return () => subscription.unsubscribe()
}

/** Whether another tab of the browser has ended the session, which all of them share. */
let isEndedElsewhere = () => false

export const setEndedElsewhere = (check: () => boolean) => {
  isEndedElsewhere = check
}

/** Remembers the session of now: the function tells whether it is over. */
export const watchSession = () => {
  const begunIn = count
  return () => begunIn !== count || isEndedElsewhere()
}

/**
 * Runs work for the user of now. When the session changes, it fails at once with `SessionEnded`, whatever the work still
 * brings. Work of several steps calls `checkSession` before each that must not happen to the next user.
 */
export const runInSession = <Result>(work: (checkSession: () => void) => Promise<Result>) => {
  const isOver = watchSession()
  const checkSession = () => {
    if (isOver()) throw new SessionEnded()
  }
  const end$ = sessionChange$.pipe(
    map(() => {
      throw new SessionEnded()
    }),
  )
  // The tabs of a browser share the session's cookie, so the answer may be about the user of another one.
  const workAndCheck = () => work(checkSession).finally(checkSession)
  return firstValueFrom(race(defer(workAndCheck), end$))
}
