interface Entry {
  /** Tells pages apart. */
  id?: string
  isStep?: boolean
}

const readEntry = () => (window.history.state ?? {}) as Entry

/** Leaves a step that is over as soon as the browser comes back to it. */
const leaveStep = (page?: string) => {
  const leave = () => {
    const { id, isStep } = readEntry()
    if (id !== page) return false
    if (isStep) window.history.back()
    return true
  }
  if (leave()) return
  const handlePop = () => {
    if (leave()) window.removeEventListener('popstate', handlePop)
  }
  window.addEventListener('popstate', handlePop)
}

/** Whoever manages the history of pages writes an entry anew after a return to it. */
const REWRITTEN_AFTER_MS = 500

/**
 * Gives the browser's back button a step of its own to take back, before that of the page. The handler answers whether the
 * press was meant for it. Returns what ends it, and takes the step back if the user hasn't.
 */
export const onBrowserBack = (handler: () => boolean) => {
  let page: string | undefined
  let isOpen = false
  const mark = (write: 'pushState' | 'replaceState') =>
    window.history[write]({ ...window.history.state, isStep: true }, '')

  const handlePop = () => {
    if (!isOpen) return
    const { id, isStep } = readEntry()
    // A page that lay above the step was closed.
    if (isStep && id === page) {
      setTimeout(() => isOpen && readEntry().id === page && mark('replaceState'), REWRITTEN_AFTER_MS)
    } else isOpen = !handler()
  }
  // A page that opens together with this step gets its own entry in the history first, a moment from now.
  const opening = setTimeout(() => {
    page = readEntry().id
    mark('pushState')
    window.addEventListener('popstate', handlePop)
    isOpen = true
  })
  return () => {
    clearTimeout(opening)
    window.removeEventListener('popstate', handlePop)
    if (isOpen) leaveStep(page)
    isOpen = false
  }
}
