import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { Observable, race, skip, timer } from 'rxjs'
import { createLoadingSelector } from '@veltra/framework/loading'
import { futuresBalancesService } from '@veltra/futures/balances/service'
import { fetchTransferStatuses } from '../balances/actions'

const INTERVAL = 3000
const isAskingSelector = createLoadingSelector(fetchTransferStatuses)

/** Begins with what the futures wallet holds, and emits when something has arrived there. */
const futuresWallet$ = new Observable(subscriber =>
  futuresBalancesService.subscribeAssetsBalances(assets => subscriber.next(assets)),
)

/** Asks how they stand until they have arrived. What has would count twice. */
export const useFollowWalletTransfers = (isWanted: boolean) => {
  const dispatch = useDispatch()
  const isAsking = useSelector(isAskingSelector)
  const isFollowing = useIsFocused() && isWanted && !isAsking
  useEffect(() => {
    if (!isFollowing) return undefined
    const isDue$ = race(timer(INTERVAL), futuresWallet$.pipe(skip(1)))
    const subscription = isDue$.subscribe(() => void dispatch(fetchTransferStatuses('futures')))
    return () => subscription.unsubscribe()
  }, [dispatch, isFollowing])
}
