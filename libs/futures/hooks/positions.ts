import { isEqual } from 'es-toolkit/predicate'
import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { distinctUntilChanged, map, throttleTime, type Observable } from 'rxjs'
import { useFocusObservable } from '@veltra/framework/hooks'
import { DEFAULT_THROTTLE_MS } from '@veltra/market-data/constants'
import { futuresCreateOrderLeveragePreferencesSelector } from '../orderForm/selectors'
import type { LeveragePreference } from '../orderForm/state'
import type { FuturesPositions } from '../positions/FuturesPositionsService'
import { futuresPositionService } from '../positions/service'
import type { FuturesPosition } from '../symbols/records'

type FuturesSymbol = string | null | undefined

const AT_BOTH_ENDS = { leading: true, trailing: true }
const AT_THE_END = { leading: false, trailing: true }

const throttle = <Value>(throttleMs: number, edges = AT_BOTH_ENDS) =>
  throttleTime<Value>(throttleMs, undefined, edges)

interface OfSymbolOptions {
  disabled?: boolean
  throttleMs?: number
}

/** Follows something of one market while the screen is focused. What was told of the market before is never shown. */
const useOfSymbol = <Value>(
  symbol: FuturesSymbol,
  current: Value,
  createStream: (positions$: Observable<FuturesPositions>) => Observable<Value>,
  { disabled, throttleMs }: OfSymbolOptions = {},
): Value => {
  const [latest] = useFocusObservable(
    () => createStream(futuresPositionService.positionsSubject$).pipe(map(value => ({ symbol, value }))),
    [symbol, throttleMs],
    { disabled },
  )
  return latest && latest.symbol === symbol && !disabled ? latest.value : current
}

export const useFuturesPosition = (symbol?: FuturesSymbol, throttleMs = DEFAULT_THROTTLE_MS) =>
  useOfSymbol(
    symbol,
    futuresPositionService.getPosition(symbol),
    positions$ =>
      positions$.pipe(
        map(positions => positions[symbol ?? '']),
        throttle(throttleMs),
      ),
    { disabled: !symbol, throttleMs },
  )

/** Renders again only when one of these fields changes: prices move all the time, sizes don't. */
export const useFuturesPositionSubset = <Field extends keyof FuturesPosition>(
  symbol: FuturesSymbol,
  fields: readonly Field[],
  throttleMs = DEFAULT_THROTTLE_MS,
) => {
  const names = fields.join()
  const current = useMemo(
    () => futuresPositionService.getPositionSubset(symbol, fields),
    // The caller may write the list in place.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
    [symbol, names],
  )
  return useOfSymbol(
    symbol,
    current,
    positions$ =>
      positions$.pipe(
        map(positions => futuresPositionService.getPositionSubset(symbol, fields, positions)),
        distinctUntilChanged(isEqual),
        throttle(throttleMs, AT_THE_END),
      ),
    { disabled: !symbol, throttleMs },
  )
}

const hasPosition = (positions: FuturesPositions, symbol: FuturesSymbol) =>
  symbol === null || symbol === undefined ? Object.keys(positions).length > 0 : symbol in positions

/** Whether a position is open in this market; without a symbol, in any. */
export const useHasFuturesPosition = (symbol?: string | null) =>
  useOfSymbol(symbol, hasPosition(futuresPositionService.cache, symbol), positions$ =>
    positions$.pipe(
      map(positions => hasPosition(positions, symbol)),
      distinctUntilChanged(),
    ),
  )

/** Until the venue has told the positions, none is closed. */
export const useIsFuturesPositionClosed = (symbol: string) => {
  const isClosed = (positions: FuturesPositions) =>
    futuresPositionService.areKnown && !hasPosition(positions, symbol)
  return useOfSymbol(symbol, isClosed(futuresPositionService.cache), positions$ =>
    positions$.pipe(map(isClosed), distinctUntilChanged()),
  )
}

const NO_POSITIONS = Object.freeze({ isolated: 0, crossMargin: 0 })

const countByMargin = (positions: FuturesPositions, preferences: readonly LeveragePreference[]) => {
  const isolated = preferences.filter(({ symbol }) => symbol in positions).length
  return { isolated, crossMargin: Object.keys(positions).length - isolated }
}

export const useFuturesIsolatedCrossMarginPositionsCount = () => {
  const preferences = useSelector(futuresCreateOrderLeveragePreferencesSelector)
  const [count = NO_POSITIONS] = useFocusObservable(
    () =>
      futuresPositionService.positionsSubject$.pipe(
        map(positions => countByMargin(positions, preferences)),
        throttle(DEFAULT_THROTTLE_MS),
        distinctUntilChanged(isEqual),
      ),
    [preferences],
  )
  return count
}
