import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { earnListAllocations } from '@veltra/earn/actions'
import { isStakingAvailableSelector } from '@veltra/earn/availability'
import { useFetchNftBalance } from '@veltra/portfolio/nft/useFetchNftBalance'
import { useBalanceForOrder } from '../hooks/useBalanceForOrder'
import { AvailableBalance } from './AvailableBalance'

/** The balance, less what orders, offers and earning hold of it. */
export const AvailableBalanceV1 = ({ base, quote }: { base: string; quote: string }) => {
  const dispatch = useDispatch()
  const isStakingAvailable = useSelector(isStakingAvailableSelector)
  const { assetId, formattedBalance } = useBalanceForOrder(base, quote)
  useFetchNftBalance()
  useEffect(() => {
    if (isStakingAvailable) dispatch(earnListAllocations())
  }, [dispatch, isStakingAvailable])
  return <AvailableBalance value={formattedBalance ?? '-'} asset={assetId} />
}
