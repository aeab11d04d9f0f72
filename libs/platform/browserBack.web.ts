/** Tells pages apart: a step has the id of its page. */
const readPage = () => (window.history.state as { id?: string } | null)?.id
/** Tells all entries of the browser's history apart, where the browser can. */
const readEntry = () => window.navigation?.currentEntry?.key

/**
 * Gives the browser's back button a step of its own to take back, before that of the page. The handler answers whether the
 * press was meant for it. Returns what ends it, and takes the step back if the user hasn't.
 */
export const onBrowserBack = (handler: () => boolean) => {
  let page: string | undefined
  let step: string | undefined
  let address: string | undefined
  let isOpen = false
  const isAtStep = () => !!step && readEntry() === step

  /** Where the page leads elsewhere by now, as from one market to another, the step has become one of its own. */
  const leaveStep = () => {
    if (window.location.href === address) window.history.back()
  }
  const leaveStepLater = () => void setTimeout(() => isAtStep() && leaveStep())

  const handlePop = () => {
    // Otherwise a page was closed that lay above.
    if (isOpen && !isAtStep()) isOpen = !handler()
  }
  // A page that opens together with this step gets its own entry in the history first, a moment from now.
  const opening = setTimeout(() => {
    page = readPage()
    window.history.pushState(window.history.state, '')
    step = readEntry()
    address = window.location.href
    isOpen = true
    window.addEventListener('popstate', handlePop)
  })
  return () => {
    clearTimeout(opening)
    window.removeEventListener('popstate', handlePop)
    if (!isOpen) return
    isOpen = false
    // By then the page has written down where it leads.
    setTimeout(() => {
      if (readPage() === page) leaveStep()
      // The step goes once the pages above it are closed.
      else window.addEventListener('popstate', leaveStepLater, { once: true })
    })
  }
}

/** Whether this very moment the screens change because the user has pressed the browser's back or forward button. */
export const isBrowserMoving = () => window.event?.type === 'popstate'
