import { useSelector } from 'react-redux'
import { Observable } from 'rxjs'
import { EMPTY_OBJECT } from '@veltra/app-shared/utils/emptyValues'
import { useFocusObservable } from '@veltra/framework/hooks'
import { futuresBalancesService } from '@veltra/futures/balances/service'
import { hasFuturesAccountSelector } from '@veltra/futures/slice/access'

type Quantities = Readonly<Record<string, number>>

/** How much of each currency the futures wallet holds. Empty for who has no account there. */
export const useFuturesAssetsBalances = (): Quantities => {
  const hasAccount = useSelector(hasFuturesAccountSelector)
  const [quantities] = useFocusObservable(
    () =>
      new Observable<Quantities>(subscriber =>
        futuresBalancesService.subscribeAssetsBalances(assets => subscriber.next(assets)),
      ),
  )
  return (hasAccount && quantities) || EMPTY_OBJECT
}
