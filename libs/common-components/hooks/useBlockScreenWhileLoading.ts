import { useNoSwipeBack } from '@veltra/navigation/swipeBack'
import { useBlockBack } from './useBlockBack'

/** Nobody leaves the screen by a gesture or the back button while it waits for an answer. */
export const useBlockScreenWhileLoading = (isLoading: boolean) => {
  useNoSwipeBack(isLoading)
  useBlockBack(isLoading)
}
