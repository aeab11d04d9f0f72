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

/**
 * Gives the browser's back button a step of its own to take back, before that of the page. The handler answers whether the
 * press was meant for it. Returns what ends it, and takes the step back if the user hasn't.
 */
export const onBrowserBack = (handler: () => boolean) => {
  let page: string | undefined
  let isOpen = false
  const handlePop = () => {
    if (isOpen) isOpen = !handler()
  }
  // A page that opens together with this step gets its own entry in the history first, a moment from now.
  const opening = setTimeout(() => {
    page = readEntry().id
    window.history.pushState({ ...window.history.state, isStep: true }, '')
    window.addEventListener('popstate', handlePop)
    isOpen = true
  })
  return () => {
    clearTimeout(opening)
    window.removeEventListener('popstate', handlePop)
    if (isOpen) leaveStep(page)
  }
}
