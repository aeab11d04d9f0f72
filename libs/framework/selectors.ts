import type { ParameterizedSelector, Selector } from './state'

/**
 * A selector that keeps one memoized computation per key, so that rows with different parameters don't evict each
 * other. The key must tell apart whatever of the parameters the computation uses; an object as key is held weakly.
 *
 *   const pairFormatter = createCachedSelector(
 *     ({ base, quote }: Pair) => `${base}/${quote}`,
 *     pair => createSelector([localeSelector], locale => makeFormatter(locale, pair)),
 *   )
 */
export const createCachedSelector = <Params, Result>(
  keyOf: (params: Params) => string | object,
  make: (params: Params) => Selector<Result>,
): ParameterizedSelector<Params, Result> => {
  const byText = new Map<string, Selector<Result>>()
  const byObject = new WeakMap<object, Selector<Result>>()

  return (state, params) => {
    const key = keyOf(params)
    const cache: {
      get(key: unknown): Selector<Result> | undefined
      set(key: unknown, value: Selector<Result>): unknown
    } = typeof key === 'string' ? (byText as never) : (byObject as never)
    let selector = cache.get(key)
    if (!selector) cache.set(key, (selector = make(params)))
    return selector(state)
  }
}
