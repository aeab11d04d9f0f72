import { mapValues } from 'es-toolkit/object'
import { isEqual } from 'es-toolkit/predicate'
import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { distinctUntilChanged, map } from 'rxjs'
import { useFocusObservable } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { futuresBalancesService } from '@veltra/futures/balances/service'
import { mayHaveFuturesAccountSelector } from '@veltra/futures/slice/access'
import { DEFAULT_QUOTE_CURRENCY } from '@veltra/market-data/constants'
import type { ConversionFunctions } from '../balances/conversion'

/** The futures wallet in the user's currency. */
export interface FuturesBalance {
  value: number
  /** What the open positions have gained or lost. */
  pnl: number
}

const createDollarStream = () =>
  futuresBalancesService.balancesSocket.pipe(
    map(({ flex_futures: { balance_value = 0, pnl = 0 } }): FuturesBalance => ({
      value: balance_value,
      pnl,
    })),
    distinctUntilChanged(isEqual),
  )

/** Null until it is known, and for who has no futures account. */
export const useFuturesBalance = ({
  loaded,
  getConvertedPriceToAppCurrency,
}: ConversionFunctions): FuturesBalance | null => {
  const mayHaveWallet = useSelector(mayHaveFuturesAccountSelector)
  const [dollars] = useFocusObservable(createDollarStream)
  const price = getConvertedPriceToAppCurrency(DEFAULT_QUOTE_CURRENCY)
  return useMemo(
    () =>
      mayHaveWallet && loaded && dollars && price !== null
        ? mapValues(dollars, amount => new NumberValue(amount).multiply(price).toNumber())
        : null,
    [mayHaveWallet, loaded, dollars, price],
  )
}
