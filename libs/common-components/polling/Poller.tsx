import { memo, useCallback } from 'react'
import { useDispatch } from 'react-redux'
import type { UnknownAction } from 'redux'
import { usePolling } from './usePolling'

interface PollerProps {
  fetchAction: () => UnknownAction
  pollAction: () => UnknownAction
  /** Fetches for a screen, too, that a panel covers from the start, once. */
  fillsCoveredScreen?: boolean
}

/** Fetches whenever its screen gains focus, and polls at a fixed rate while the signed-in user sees the screen. */
export const Poller = memo(({ fetchAction, pollAction, fillsCoveredScreen }: PollerProps) => {
  const dispatch = useDispatch()
  const fetch = useCallback(() => dispatch(fetchAction()), [dispatch, fetchAction])
  const poll = useCallback(() => dispatch(pollAction()), [dispatch, pollAction])
  usePolling(fetch, poll, fillsCoveredScreen)
  return null
})
