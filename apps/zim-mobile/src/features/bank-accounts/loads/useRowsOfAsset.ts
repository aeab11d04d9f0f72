import { useState } from 'react'
import { useSelector, useStore } from 'react-redux'
import type { LoadedRows } from '@veltra/common-components/list-state'
import type { Action } from '@veltra/framework/createAction'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'

/**
 * Rows of one asset, with the state of the load that brings them. The same load serves all assets, and one without rows looks
 * the same before and after it: so this goes by the loads since the screen has opened.
 */
export const useRowsOfAsset = <Row>(rows: readonly Row[], load: Action): LoadedRows<Row> => {
  const { dispatch } = useStore<RootState, Action>()
  const { running, hasFailed } = useSelector((state: RootState) => getLoading(state, load.type))
  const isLoading = running > 0
  const [state, setState] = useState({ wasLoading: isLoading, hasLoaded: false })
  const hasLoaded = state.hasLoaded || (state.wasLoading && !isLoading && !hasFailed)
  if (isLoading !== state.wasLoading) setState({ wasLoading: isLoading, hasLoaded })

  return {
    data: rows.length > 0 || hasLoaded ? rows : undefined,
    isError: hasFailed,
    refetch: () => dispatch(load),
  }
}
