import { createContext, use, type ReactNode } from 'react'

const DefaultTopContext = createContext<ReactNode>(undefined)

/** Gives what every bar shows above its title row, unless it has a `NavBar.Top` of its own. */
export const NavBarProvider = ({ defaultTop, children }: { defaultTop: ReactNode; children: ReactNode }) => (
  <DefaultTopContext value={defaultTop}>{children}</DefaultTopContext>
)

export const useDefaultTop = () => use(DefaultTopContext)
