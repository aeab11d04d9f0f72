import { isEqual } from 'es-toolkit/predicate'
import { useSelector } from 'react-redux'
import { distinctUntilChanged, map } from 'rxjs'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { useFocusObservable } from '@veltra/framework/hooks'
import { futuresBalancesService } from '@veltra/futures/balances/service'
import { hasFuturesAccountSelector } from '@veltra/futures/slice/access'

type Field = 'quantity' | 'available'

interface Figure {
  asset: string
  amount: number
}

/** The futures wallet names some assets by their common code, and others by that of the exchange. */
const createAssetStream = (asset: string, field: Field) =>
  futuresBalancesService.balancesSocket.pipe(
    map(({ flex_futures: { currencies = {} } }): Figure => {
      const balance = currencies[asset] ?? currencies[getCommonAssetName(asset)]
      return { asset, amount: balance?.[field] ?? 0 }
    }),
    distinctUntilChanged(isEqual),
  )

/**
 * How much of the asset the futures wallet holds; nothing until that is known, and null for who has no account there.
 */
export const useFuturesAssetBalance = (asset: string, field: Field = 'quantity') => {
  const hasAccount = useSelector(hasFuturesAccountSelector)
  const [figure] = useFocusObservable(() => createAssetStream(asset, field), [asset, field], {
    disabled: !hasAccount,
  })
  if (!hasAccount) return null
  return figure?.asset === asset ? figure.amount : undefined
}
