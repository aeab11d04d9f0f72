import { createContext, use, useState, type ReactNode } from 'react'
import { isAndroid } from '@veltra/platform/os'
import { useTransitionEnd } from '@veltra/platform/screenTransition'

type NavigationTransition = 'beforeStart' | 'end'

/** Only Android draws a web view badly while its screen slides in. */
const INITIAL: NavigationTransition = isAndroid ? 'beforeStart' : 'end'

const Context = createContext(INITIAL)

/** Whether the screen around a view has finished opening. */
export const useNavigationTransition = () => use(Context)

/** Tells the views of a screen once it has opened. */
export const NavigationTransitionProvider = ({ children }: { children: ReactNode }) => {
  const [transition, setTransition] = useState(INITIAL)
  useTransitionEnd(isClosing => {
    if (!isClosing) setTransition('end')
  })
  return <Context value={transition}>{children}</Context>
}
