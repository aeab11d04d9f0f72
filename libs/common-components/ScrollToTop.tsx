import { createContext, useState, type ReactNode } from 'react'

/** A scroll view or a list. */
export interface Scrollable {
  scrollTo?: (offset: { y: number; animated: boolean }) => void
  scrollToLocation?: (item: { sectionIndex: number; itemIndex: number; animated: boolean }) => void
}

const createRegistry = () => {
  const scrollables = new Map<string, Scrollable>()
  return {
    setScrollRef: (key: string, scrollable: Scrollable) => void scrollables.set(key, scrollable),
    /** Needed when the screen goes, or its list could never be freed. */
    unsetScrollRef: (key: string) => void scrollables.delete(key),
    scrollToTop: (key: string) => {
      const scrollable = scrollables.get(key)
      if (scrollable?.scrollTo) scrollable.scrollTo({ y: 0, animated: true })
      else scrollable?.scrollToLocation?.({ sectionIndex: 0, itemIndex: 0, animated: true })
    },
  }
}

export const ScrollToTopContext = createContext(createRegistry())

/** Lets whoever knows the key of a screen's list bring it back to its top. */
export const ScrollToTopProvider = ({ children }: { children: ReactNode }) => {
  const [registry] = useState(createRegistry)
  return <ScrollToTopContext value={registry}>{children}</ScrollToTopContext>
}
