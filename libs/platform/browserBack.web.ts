/** Tells entries of the page's history apart. */
const readId = () => (window.history.state as { id?: string } | null)?.id

/**
 * Gives the browser's back button a step of its own to take back, before that of the page. The handler answers whether the
 * press was meant for it. Returns what ends it, and takes the step back if the user hasn't.
 */
export const onBrowserBack = (handler: () => boolean) => {
  const page = readId()
  let isTakenBack = false
  window.history.pushState(window.history.state, '')

  const handlePop = () => {
    if (!isTakenBack) isTakenBack = handler()
  }
  window.addEventListener('popstate', handlePop)
  return () => {
    window.removeEventListener('popstate', handlePop)
    if (!isTakenBack && readId() === page) window.history.back()
  }
}
