import { useSelector } from 'react-redux'
import { Observable } from 'rxjs'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { useFocusObservable } from '@veltra/framework/hooks'
import { futuresBalancesService } from '@veltra/futures/balances/service'
import { isFuturesSignedInSelector } from '@veltra/futures/slice/access'

type Field = 'quantity' | 'available'

interface Figure {
  asset: string
  amount: number
}

/** The futures wallet names some assets by their common code, and others by that of the exchange. */
const createAssetStream = (asset: string, field: Field) =>
  new Observable<Figure>(subscriber => {
    const codes = new Set([asset, getCommonAssetName(asset)])
    const subscriptions = [...codes].map(code =>
      futuresBalancesService.subscribeAssetBalance(code, balance =>
        subscriber.next({ asset, amount: balance[field] }),
      ),
    )
    return () => subscriptions.forEach(unsubscribe => unsubscribe())
  })

/**
 * How much of the asset the futures wallet holds; nothing until that is known, and null for who isn't signed in there.
 */
export const useFuturesAssetBalance = (asset: string, field: Field = 'quantity') => {
  const isSignedIn = useSelector(isFuturesSignedInSelector)
  const [figure] = useFocusObservable(() => createAssetStream(asset, field), [asset, field], {
    disabled: !isSignedIn,
  })
  if (!isSignedIn) return null
  return figure?.asset === asset ? figure.amount : undefined
}
