import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { getNftWallet } from '@veltra/api/operations/wallet'
import { queryOf } from '@veltra/api/queryOf'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { setUserNftWallet, setUserNftWalletError } from '../balances/actions'

const WALLET = { custody: 'Veltra', currency: 'USD', price_currency: 'USD' }

/** Loads what the user's collectibles are worth, and keeps it in the store. */
export const useFetchNftBalance = () => {
  const dispatch = useDispatch()
  // Nobody waits for the sum until the last try has failed.
  const { data, failureReason, ...query } = useQuery({
    ...queryOf(getNftWallet, { query: WALLET }),
    enabled: useSelector(isAuthenticatedSelector),
  })
  const count = data && (data.items?.length ?? 0)
  // Without collectibles there may be no total either.
  const value = data?.total_value?.amount ?? (count === 0 ? 0 : undefined)
  const hasFailed = !!failureReason || (!!data && value === undefined)

  useEffect(() => {
    dispatch(setUserNftWalletError(hasFailed || null))
    if (value === undefined || count === undefined) return
    dispatch(setUserNftWallet({ userNftBalances: Number(value), nftTotalAmount: count }))
  }, [dispatch, value, count, hasFailed])

  return query
}
