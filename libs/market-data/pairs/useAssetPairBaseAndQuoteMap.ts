// Part of the package's interface; the app's own screens don't call it.

import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { BaseAndQuoteParser, type BaseAndQuote } from '../assets/identifiers'

/** The assets of each pair by its id; none for what is no pair, such as the symbol of a future. */
export const useAssetPairBaseAndQuoteMap = (
  assetPairIds: readonly string[],
): Readonly<Record<string, BaseAndQuote>> => {
  const parse = useSelector(BaseAndQuoteParser)
  return useMemo(() => Object.fromEntries(assetPairIds.map(id => [id, parse(id)])), [assetPairIds, parse])
}
