import { createContext, useMemo } from 'react'
import { Subject } from 'rxjs'
import { useConst, useConstCallback } from '@veltra/design/hooks'
import { useScrollHandler } from '@veltra/design/screen/scrollers'
import { useLiveNumber, type LiveNumber } from '@veltra/platform/liveNumber'

export type ScrollContextValue = {
  /** How far the content is scrolled, in points. It moves without a render. */
  scrollPosition: LiveNumber
  /** Tells the listener each time the size of the content changes. Returns what ends that. */
  onLayout: (listener: () => void) => () => void
  /** The native view that scrolls; nothing before it is drawn. */
  getNodeId: () => unknown
}

/** What components inside a scrolling container know of it; nothing outside of one. */
export const ScrollContext = createContext<ScrollContextValue | undefined>(undefined)

/** Makes the context of a scrolling container, and the handlers that feed it. */
export const useContextScrollHelpers = (getNode: () => unknown, givenPosition?: LiveNumber) => {
  const ownPosition = useLiveNumber()
  const scrollPosition = givenPosition ?? ownPosition
  const sizeChanges = useConst(() => new Subject<void>())
  const getNodeId = useConstCallback(getNode)
  const onContentSizeChange = useConstCallback(() => sizeChanges.next())

  // Another record would draw all who read the context anew.
  const value = useMemo<ScrollContextValue>(
    () => ({
      scrollPosition,
      onLayout: listener => {
        const subscription = sizeChanges.subscribe(() => listener())
        return () => subscription.unsubscribe()
      },
      getNodeId,
    }),
    [scrollPosition, sizeChanges, getNodeId],
  )
  return { onScroll: useScrollHandler(scrollPosition), onContentSizeChange, value }
}
