import { useSelector, useStore } from 'react-redux'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import type { LoadedRows } from './getListStatus'

/** An action that starts a load. */
type Load = { type: string }

/**
 * Rows of the store, with the state of the loads that bring them:
 *
 *   const orders = useLoadedRows(useSelector(openOrdersSelector), loadOpenOrders())
 */
export const useLoadedRows = <Row>(
  rows: readonly Row[] | null | undefined,
  ...loads: readonly Load[]
): LoadedRows<Row> => {
  const { getState, dispatch } = useStore<RootState, Load>()
  const isError = useSelector((state: RootState) =>
    loads.some(({ type }) => getLoading(state, type).hasFailed),
  )
  const isDone = useSelector((state: RootState) => loads.every(({ type }) => getLoading(state, type).isDone))

  return {
    // A slice may start with an empty list, which says nothing before its loads are done.
    data: rows?.length || isDone ? (rows ?? []) : undefined,
    isError,
    refetch: () => {
      const failed = loads.filter(({ type }) => getLoading(getState(), type).hasFailed)
      for (const load of failed.length > 0 ? failed : loads) dispatch(load)
    },
  }
}
