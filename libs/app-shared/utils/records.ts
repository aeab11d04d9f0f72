// Part of the package's interface; the app's own screens don't call these.

import { mapValues } from 'es-toolkit/object'
import { legacyToModernAssetPairId } from '@veltra/api/assetNames'

/** A function that gives its last result again while the new one equals it, so that equal content stays identical. */
export const memoizeResult = <Result>(
  read: () => Result,
  isEqual: (previous: Result, next: Result) => boolean,
) => {
  let last: { result: Result } | undefined
  return () => {
    const result = read()
    if (!last || !isEqual(last.result, result)) last = { result }
    return last.result
  }
}

/**
 * Reads a path that is known only at run time: `getPropertySafely(ticker, 'a.0', 0)`. The fallback holds when a step
 * before the last finds nothing to read from.
 */
export const getPropertySafely = (value: unknown, path: string | number, fallback: unknown): unknown => {
  let current = value
  for (const step of String(path).split('.')) {
    if (current === null || current === undefined) return fallback
    current = (current as Record<string, unknown>)[step]
  }
  return current
}

/** Records stored by earlier versions name their pairs by legacy ids. */
export const transformCollectionIdsFromLegacyToModernPairIds = <Item extends { pair: string }>(
  collection: Readonly<Record<string, Item>>,
): Record<string, Item> =>
  mapValues(collection, item => ({ ...item, pair: legacyToModernAssetPairId(item.pair) }))
