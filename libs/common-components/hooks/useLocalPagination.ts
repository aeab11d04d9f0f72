import { useRef, useState } from 'react'
import { trackEvent } from '@veltra/app-shared/tracking'

/** The list reaches its top first, so that no row goes while it is still in sight. */
const RESET_DELAY_IN_MS = 500

/** The pages of a list that grows each time the user asks for more. The list's name stands in the events. */
export const useLocalPagination = (listName: string) => {
  const [page, setPage] = useState(0)
  // Two quick presses come before the next render.
  const latestPage = useRef(0)

  const goTo = (next: number) => {
    latestPage.current = next
    setPage(next)
  }

  return {
    page,
    setPage: () => {
      goTo(latestPage.current + 1)
      trackEvent(`${listName} Load More Press`, { page: latestPage.current })
    },
    resetPagination: () => {
      if (latestPage.current === 0) return
      trackEvent(`${listName} Scrolls To Top Using Bottom Tab`)
      setTimeout(() => goTo(0), RESET_DELAY_IN_MS)
    },
  }
}
