import { distinctUntilChanged, map } from 'rxjs'
import { useSelectorWhenFocused } from '@veltra/common-components/hooks/useSelectorWhenFocused'
import { useFocusObservable } from '@veltra/framework/hooks'
import { futuresPositionService } from '@veltra/futures/positions/service'
import { openBundledPositionsCountSelector } from '@veltra/margin/positions/selectors'

/** Those on margin, one a market, and those of futures. Undefined until they are known. */
export const useNumberOfOpenPositions = (): number | undefined => {
  const onMargin = useSelectorWhenFocused(openBundledPositionsCountSelector)
  const [ofFutures] = useFocusObservable(() =>
    futuresPositionService.positionsSubject$.pipe(
      map(positions => Object.keys(positions).length),
      distinctUntilChanged(),
    ),
  )
  return ofFutures === undefined ? undefined : onMargin + ofFutures
}
