import { filter, from, isObservable, of, EMPTY, Observable, type ObservableInput } from 'rxjs'
import type { Action } from './createAction'
import type { RootState } from './state'

/** The state tree over time: the current tree on subscription, then each new one; `value` is always the latest. */
export interface StateStream extends Observable<RootState> {
  readonly value: RootState
}

export type Effect = (action$: Observable<Action>, state$: StateStream) => Observable<Action>

/** What a handler may answer: one action, several, a stream of them, or nothing. */
export type Actions = Action | readonly Action[] | Observable<Action> | undefined | void

export const toActionStream = (actions: Actions): Observable<Action> => {
  if (!actions) return EMPTY
  if (isObservable(actions)) return actions
  return Array.isArray(actions) ? from(actions as readonly Action[]) : of(actions as Action)
}

type Creator = ((...args: never[]) => Action) & { type: string }
/** An action creator, whose payload type then carries over, or a bare type text. */
export type ActionSource = Creator | string
export type ActionFrom<Source extends ActionSource> = Source extends Creator ? ReturnType<Source> : Action

export const typeOf = (source: ActionSource) => (typeof source === 'string' ? source : source.type)

export const ofType =
  <Source extends ActionSource>(...sources: Source[]) =>
  (action$: Observable<Action>) => {
    const types = new Set(sources.map(typeOf))
    return action$.pipe(filter((action): action is ActionFrom<Source> => types.has(action.type)))
  }

/** Anything a request may give back. */
export type Pending<Result> = ObservableInput<Result> | Result
