import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { getUserOffers } from '@veltra/api/operations/auction'
import { queryOf } from '@veltra/api/queryOf'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { NumberValue } from '@veltra/framework/NumberValue'
import { setUserNftOffers } from '../balances/actions'

const OPEN_OFFERS = { scope: 'placed', status: 'open', count: 1000, pos: 0, sort: 'desc' } as const

type Offers = NonNullable<Awaited<ReturnType<typeof getUserOffers>>['data']['result']['offers']>

/** What the offers hold, by asset. */
const sumOffers = (offers: Offers) => {
  const totals: Record<string, number> = {}
  for (const { amount } of offers) {
    const total = new NumberValue(totals[amount.asset_name] ?? 0).add(amount.amount)
    totals[amount.asset_name] = total.toNumber()
  }
  return totals
}

/** Loads what the user's open offers for collectibles hold, and keeps it in the store. */
export const useNftOpenOffers = () => {
  const dispatch = useDispatch()
  const { data, ...query } = useQuery({
    ...queryOf(getUserOffers, { query: OPEN_OFFERS }),
    enabled: useSelector(isAuthenticatedSelector),
  })

  // Until they are there, what is known of them stays: it is money that no order can use.
  useEffect(() => {
    if (data) dispatch(setUserNftOffers({ userNftOffers: sumOffers(data.offers ?? []) }))
  }, [dispatch, data])

  return query
}
