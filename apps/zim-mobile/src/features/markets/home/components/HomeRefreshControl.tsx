import { useState, type ComponentProps } from 'react'
import { useSelector, useStore } from 'react-redux'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
import { earnListAllocations, earnListStrategies } from '@veltra/earn/actions'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'

const isEarnLoadingSelector = (state: RootState) =>
  loadingActionSelector(state, earnListStrategies.type) ||
  loadingActionSelector(state, earnListAllocations.type)

/** Pulled down, the list loads what doesn't come by itself. */
export const HomeRefreshControl = (props: Partial<ComponentProps<typeof RefreshControl>>) => {
  const [isRefreshing, setIsRefreshing] = useState(false)
  const store = useStore<RootState>()
  const isEarnLoading = useSelector(isEarnLoadingSelector)

  const refresh = async () => {
    setIsRefreshing(true)
    try {
      const { refreshPortfolio } = await import('../later/refreshPortfolio')
      await refreshPortfolio(store)
    } catch {
      // What failed to load says so in its own place.
    }
    setIsRefreshing(false)
  }

  return (
    <RefreshControl
      {...props}
      progressViewOffset={0}
      isLoading={isRefreshing || isEarnLoading}
      onRefresh={() => void refresh()}
    />
  )
}
