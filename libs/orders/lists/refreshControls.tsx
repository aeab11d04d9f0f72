import type { ComponentProps } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { TradeBalancesActions } from '@veltra/api/apiSlice'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { refetchPositionsHistory } from '@veltra/margin/history/actions'
import { isPositionsHistoryRefetching } from '@veltra/margin/history/selectors'
import { fetchBundledPositions } from '@veltra/margin/positions/actions'
import { loadTradesHistory } from '../trades/actions'
import { isTradesHistoryRefetching } from '../trades/selectors'

type Props = Partial<Omit<ComponentProps<typeof RefreshControl>, 'isLoading' | 'onRefresh'>>

const arePositionsLoading = (state: RootState) =>
  [fetchBundledPositions, TradeBalancesActions.fetch].some(({ type }) => loadingActionSelector(state, type))

/** Loads the open margin positions anew, and what they are worth. */
export const PositionsRefreshControl = (props: Props) => {
  const { dispatch, getState } = useStore<RootState>()
  const isLoading = useSelector(arePositionsLoading)
  const refresh = () => {
    if (arePositionsLoading(getState())) return
    dispatch(fetchBundledPositions())
    dispatch(TradeBalancesActions.fetch(quoteSelector(getState())))
  }
  return <RefreshControl {...props} progressViewOffset={0} isLoading={isLoading} onRefresh={refresh} />
}

/** Loads the newest spot and margin trades. */
export const TradesHistoryRefreshControl = (props: Props) => {
  const dispatch = useDispatch()
  return (
    <RefreshControl
      {...props}
      progressViewOffset={0}
      isLoading={useSelector(isTradesHistoryRefetching)}
      onRefresh={() => dispatch(loadTradesHistory())}
    />
  )
}

/** Loads the closed margin positions anew. */
export const PositionsHistoryRefreshControl = (props: Props) => {
  const dispatch = useDispatch()
  return (
    <RefreshControl
      {...props}
      progressViewOffset={0}
      isLoading={useSelector(isPositionsHistoryRefetching)}
      onRefresh={() => dispatch(refetchPositionsHistory())}
    />
  )
}
