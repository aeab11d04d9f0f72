import { createContext, use, type ReactNode } from 'react'
import { SafeAreaInsetsContext, useSafeAreaInsets, type EdgeInsets } from 'react-native-safe-area-context'
import { isAndroid } from './os'

const WindowInsetsContext = createContext<EdgeInsets | undefined>(undefined)

/** Of the whole window, for what is measured in it also from within a sheet. */
export const useWindowInsets = () => {
  const insets = useSafeAreaInsets()
  return use(WindowInsetsContext) ?? insets
}

type PresentedInsetsProps = {
  /** As the native stack names it. */
  presentation: string
  children: ReactNode
}

/** iPhones show a modal screen as a sheet that begins below the status bar, so nothing in it has to keep clear of that. */
export const PresentedInsets = ({ presentation, children }: PresentedInsetsProps) => {
  const windowInsets = useWindowInsets()
  const insets = useSafeAreaInsets()
  if (isAndroid) return children
  const tops: Partial<Record<string, number>> = {
    modal: 0,
    fullScreenModal: windowInsets.top,
    transparentModal: windowInsets.top,
  }
  const top = tops[presentation] ?? insets.top
  return (
    <WindowInsetsContext value={windowInsets}>
      <SafeAreaInsetsContext value={{ ...windowInsets, top }}>{children}</SafeAreaInsetsContext>
    </WindowInsetsContext>
  )
}
