import type { Action } from './createAction'

type Creator = ((...args: never[]) => Action) & { type: string }
type Handler<State, Source extends Creator> = (state: State, action: ReturnType<Source>) => State
type Case<State> = readonly [type: string, handle: (state: State, action: never) => State]

/** Ties a handler to an action creator, so that the handler knows the payload. */
export const on = <State, Source extends Creator>(
  creator: Source,
  handle: Handler<State, Source>,
): Case<State> => [creator.type, handle]

/** For actions whose payload holds fields of the slice under their names. */
export const storePayload = <State extends object>(
  state: State,
  { payload }: { payload: Partial<State> },
): State => ({
  ...state,
  ...payload,
})

/**
 *   const quoteReducer = createReducer(initialState, on => [
 *     on(setQuote, storePayload),
 *     on(hideQuote, state => ({ ...state, isHidden: true })),
 *   ])
 */
export const createReducer = <State>(
  initialState: State,
  cases: (
    on: <Source extends Creator>(creator: Source, handle: Handler<State, Source>) => Case<State>,
  ) => Case<State>[],
) => {
  const handlers = new Map(cases(on))
  return (state: State = initialState, action: Action): State => {
    const handle = handlers.get(action.type)
    return handle ? handle(state, action as never) : state
  }
}
