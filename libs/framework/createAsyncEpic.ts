import { mergeMap, Observable } from 'rxjs'
import type { Action } from './createAction'
import { ofType, type ActionFrom, type ActionSource, type Effect } from './effects'
import { SessionEnded } from './SessionEnded'
import type { RootState } from './state'

/**
 * An effect whose handler reads the state and dispatches by itself, for sequences that wait in between.
 *
 *   const askAgain$ = createAsyncEpic(loadFailed, async (_action, dispatch) => {
 *     await showDialog(…)
 *     dispatch(initialiseApp())
 *   })
 */
export const createAsyncEpic =
  <Source extends ActionSource>(
    trigger: Source,
    handle: (
      action: ActionFrom<Source>,
      dispatch: (action: Action) => void,
      getState: () => RootState,
    ) => void | Promise<void>,
  ): Effect =>
  (action$, state$) =>
    action$.pipe(
      ofType(trigger),
      mergeMap(
        action =>
          new Observable<Action>(subscriber => {
            const dispatch = (next: Action) => subscriber.next(next)
            Promise.resolve(handle(action, dispatch, () => state$.value)).then(
              () => subscriber.complete(),
              // An abandoned run is no failure, which would end the other runs too.
              (error: unknown) =>
                error instanceof SessionEnded ? subscriber.complete() : subscriber.error(error),
            )
          }),
      ),
    )
