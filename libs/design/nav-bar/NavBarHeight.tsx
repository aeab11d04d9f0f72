import { createContext, use, useState, type ReactNode } from 'react'

const HeightContext = createContext(0)
const SetHeightContext = createContext<(height: number) => void>(() => undefined)

/** The scope in which a screen's bar tells its height. */
export const NavBarHeightProvider = ({ children }: { children: ReactNode }) => {
  const [height, setHeight] = useState(0)
  return (
    <SetHeightContext value={setHeight}>
      <HeightContext value={height}>{children}</HeightContext>
    </SetHeightContext>
  )
}

/** In points, with the status bar that it covers; 0 on a screen without a bar. */
export const useNavBarHeight = () => use(HeightContext)

export const useSetNavBarHeight = () => use(SetHeightContext)
