export interface Action<Type extends string = string, Payload = unknown> {
  type: Type
  payload?: Payload
}

export interface ActionCreator<
  Args extends unknown[] = never[],
  Payload = unknown,
  Type extends string = string,
> {
  (...args: Args): { type: Type; payload: Payload }
  type: Type
}

/** The action that a creator makes: `ActionOf<typeof setQuote>`. */
export type ActionOf<Creator extends (...args: never[]) => unknown> = ReturnType<Creator>

/**
 *   const appReady = createAction('APP_SHARED/READY')
 *   const setQuote = createAction('APP_SHARED/SET_QUOTE', (quote: string) => ({ quote }))
 *   setQuote.type // 'APP_SHARED/SET_QUOTE'
 */
export function createAction<Type extends string>(type: Type): ActionCreator<[], undefined, Type>
export function createAction<Type extends string, Args extends unknown[], Payload>(
  type: Type,
  toPayload: (...args: Args) => Payload,
): ActionCreator<Args, Payload, Type>
export function createAction(type: string, toPayload?: (...args: unknown[]) => unknown) {
  return Object.assign((...args: unknown[]) => ({ type, payload: toPayload?.(...args) }), { type })
}
