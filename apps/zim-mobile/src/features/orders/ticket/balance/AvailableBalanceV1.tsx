import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { earnListAllocations } from '@veltra/earn/actions'
import { mayHaveStakesSelector } from '@veltra/earn/availability'
import { useFetchNftBalance } from '@veltra/portfolio/nft/useFetchNftBalance'
import { useNftOpenOffers } from '@veltra/portfolio/nft/useNftOpenOffers'
import { useBalanceForOrder } from '../hooks/useBalanceForOrder'
import { AvailableBalance } from './AvailableBalance'

/** The balance, less what orders, offers and earning hold of it. */
export const AvailableBalanceV1 = ({ base, quote }: { base: string; quote: string }) => {
  const dispatch = useDispatch()
  const mayHaveStakes = useSelector(mayHaveStakesSelector)
  const { assetId, formattedBalance } = useBalanceForOrder(base, quote)
  useFetchNftBalance()
  useNftOpenOffers()
  useEffect(() => {
    if (mayHaveStakes) dispatch(earnListAllocations())
  }, [dispatch, mayHaveStakes])
  return <AvailableBalance value={formattedBalance ?? '-'} asset={assetId} />
}
