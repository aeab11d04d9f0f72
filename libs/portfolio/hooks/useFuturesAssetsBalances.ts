import { useSelector } from 'react-redux'
import { Observable } from 'rxjs'
import { EMPTY_OBJECT } from '@veltra/app-shared/utils/emptyValues'
import { useFocusObservable } from '@veltra/framework/hooks'
import { futuresBalancesService } from '@veltra/futures/balances/service'
import { isFuturesSignedInSelector } from '@veltra/futures/slice/access'

type Quantities = Readonly<Record<string, number>>

/** How much of each currency the futures wallet holds. Empty for who isn't signed in there. */
export const useFuturesAssetsBalances = (): Quantities => {
  const isSignedIn = useSelector(isFuturesSignedInSelector)
  const [quantities] = useFocusObservable(
    () =>
      new Observable<Quantities>(subscriber =>
        futuresBalancesService.subscribeAssetsBalances(assets => subscriber.next(assets)),
      ),
  )
  return (isSignedIn && quantities) || EMPTY_OBJECT
}
