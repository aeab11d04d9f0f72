import { useMemo } from 'react'
import { distinctUntilChanged, map } from 'rxjs'
import { useSelectorWhenFocused } from '@veltra/common-components/hooks/useSelectorWhenFocused'
import { useFocusObservable } from '@veltra/framework/hooks'
import { addUp, type Sum } from '@veltra/framework/sum'
import { futuresPositionService } from '@veltra/futures/positions/service'
import { mayHaveFuturesAccountSelector } from '@veltra/futures/slice/access'
import {
  errorForBundledPositionsSelector,
  isLoadingFistTimeOpenBundledPositionsSelector,
  openBundledPositionsCountSelector,
} from '@veltra/margin/positions/selectors'
import { portfolioBalanceFuturesHasErrorSelector } from '@veltra/portfolio/balances/errorStates'

/** How many positions are open on margin, one a market, and how many of futures, and which are not known of. */
export const useOpenPositionsCount = (): Sum<'margin' | 'futures'> => {
  const onMargin = useSelectorWhenFocused(openBundledPositionsCountSelector)
  const areOnMarginMissing = useSelectorWhenFocused(isLoadingFistTimeOpenBundledPositionsSelector)
  const marginError = useSelectorWhenFocused(errorForBundledPositionsSelector)
  const mayHaveFutures = useSelectorWhenFocused(mayHaveFuturesAccountSelector)
  const hasFuturesError = useSelectorWhenFocused(portfolioBalanceFuturesHasErrorSelector)
  const [ofFutures] = useFocusObservable(() =>
    futuresPositionService.positionsSubject$.pipe(
      map(positions => (futuresPositionService.areKnown ? Object.keys(positions).length : undefined)),
      distinctUntilChanged(),
    ),
  )
  return useMemo(
    () =>
      addUp({
        margin: { value: areOnMarginMissing ? undefined : onMargin, hasFailed: !!marginError },
        futures: mayHaveFutures
          ? { value: ofFutures, hasFailed: hasFuturesError }
          : { value: 0, hasFailed: false },
      }),
    [areOnMarginMissing, onMargin, marginError, mayHaveFutures, ofFutures, hasFuturesError],
  )
}

/** Undefined until all are known. */
export const useNumberOfOpenPositions = (): number | undefined => {
  const { value, lacks, isLoading } = useOpenPositionsCount()
  return isLoading || lacks.length > 0 ? undefined : value
}
