import { useEffect } from 'react'
import { holdNotices } from '@veltra/navigation/heldNotices'
import { useNoSwipeBack } from '@veltra/navigation/swipeBack'
import { useBlockBack } from './useBlockBack'

/** Nobody leaves the screen by a gesture, the back button, a notice or a link while it waits for an answer. */
export const useBlockScreenWhileLoading = (isLoading: boolean) => {
  useNoSwipeBack(isLoading)
  useBlockBack(isLoading)
  useEffect(() => (isLoading ? holdNotices() : undefined), [isLoading])
}
