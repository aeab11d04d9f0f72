import { createContext, use, type ReactNode } from 'react'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useForgetSetup } from '../hooks/useForgetSetup'

const CloseFlow = createContext(() => {})

/** Closes the whole set-up, from any of its screens. */
export const useCloseFlow = () => use(CloseFlow)

/** Surrounds the screens of a set-up. No secret outlives them. */
export const SetupFlow = ({ children }: { children: ReactNode }) => {
  useUnmount(useForgetSetup())
  return <CloseFlow value={useLeaveScreen()}>{children}</CloseFlow>
}
