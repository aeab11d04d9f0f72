import { isEqual } from 'es-toolkit/predicate'
import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { BehaviorSubject, combineLatest, distinctUntilChanged, filter, map } from 'rxjs'
import { useConst } from '@veltra/design/hooks'
import { useFocusObservable } from '@veltra/framework/hooks'
import type { BalancesMessage } from '@veltra/futures/balances/FuturesBalancesService'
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

/** Null until it is known, and for who has no futures account. It outlives a session at the venue that has to begin anew. */
export const useFuturesBalance = ({
  loaded,
  getConvertedPriceToAppCurrency,
}: ConversionFunctions): FuturesBalance | null => {
  const mayHaveWallet = useSelector(mayHaveFuturesAccountSelector)
  const dollarPrice = getConvertedPriceToAppCurrency(DEFAULT_QUOTE_CURRENCY)
  const dollarPrice$ = useConst(() => new BehaviorSubject(dollarPrice))
  useEffect(() => dollarPrice$.next(dollarPrice), [dollarPrice$, dollarPrice])

  const [balance] = useFocusObservable(() =>
    combineLatest([futuresBalancesService.balancesSocket, dollarPrice$]).pipe(
      filter((news): news is [BalancesMessage, number] => news[1] !== null),
      map(([{ flex_futures }, price]) => ({
        value: (flex_futures.balance_value ?? 0) * price,
        pnl: (flex_futures.pnl ?? 0) * price,
      })),
      distinctUntilChanged(isEqual),
    ),
  )
  return mayHaveWallet && loaded ? (balance ?? null) : null
}
