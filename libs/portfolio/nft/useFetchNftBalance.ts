import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { getNftWallet, getNftWalletCacheKeys } from '@veltra/api/operations/wallet'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { setUserNftWallet, setUserNftWalletError } from '../balances/actions'

const WALLET = { custody: 'Veltra', currency: 'USD', price_currency: 'USD' }

/** Loads what the user's collectibles are worth, and keeps it in the store. */
export const useFetchNftBalance = () => {
  const dispatch = useDispatch()
  const { data, error, ...query } = useQuery({
    queryKey: getNftWalletCacheKeys(),
    queryFn: async ({ signal }) => (await getNftWallet({ query: WALLET, options: { signal } })).data,
    enabled: useSelector(isAuthenticatedSelector),
  })
  const value = data?.result.total_value?.amount
  const count = data?.result.items?.length

  useEffect(() => {
    dispatch(setUserNftWalletError(error ? true : null))
    if (value === undefined || count === undefined) return
    dispatch(setUserNftWallet({ userNftBalances: Number(value), nftTotalAmount: count }))
  }, [dispatch, value, count, error])

  return query
}
