import { useStore } from 'react-redux'
import { recordError } from '@veltra/app-shared/recordError'
import type { Action } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'
import { openCreateTrade } from './openCreateTrade'

/** Opens the order form over the market that the user traded last, or what has to be done before the first trade. */
export const useOpenCreateTrade = () => {
  const store = useStore<RootState, Action>()
  return { onOpenCreateTrade: () => void openCreateTrade(store).catch(recordError) }
}
