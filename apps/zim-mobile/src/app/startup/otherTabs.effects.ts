import { auditTime, concat, defer, exhaustMap, filter, ignoreElements, Observable, of } from 'rxjs'
import type { Effect } from '@veltra/framework/effects'
import { storedSession } from '@veltra/framework/storedSession'
import { onOtherTabs } from '@veltra/platform/otherTabs'
import { restartApp } from '@veltra/platform/restartApp'
import { getLogoutHandler } from '../api/logout'

/** A tab that loses its session together with the others needs no help of theirs. */
const PATIENCE_IN_MS = 500

const otherTabs$ = new Observable<void>(subscriber => onOtherTabs(() => subscriber.next()))

const follow = async () => {
  const isSignedOut = !storedSession.isThere() && (await getLogoutHandler()?.())
  // Nothing of the last user may be left when another one has signed in, be it in a timer.
  if (!isSignedOut) await restartApp()
}

/** The tabs of a browser share their session, so they have one user. */
export const followOtherTabs$: Effect = () =>
  concat(of(undefined), otherTabs$).pipe(
    auditTime(PATIENCE_IN_MS),
    filter(() => storedSession.isReplaced()),
    exhaustMap(() => defer(follow)),
    ignoreElements(),
  )
