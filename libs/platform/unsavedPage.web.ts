/** Has the browser ask before it drops a page on which something was typed that may not be stored. Returns what ends it. */
export const guardUnsavedPage = () => {
  const ask = (event: Event) => event.preventDefault()
  window.addEventListener('beforeunload', ask)
  return () => window.removeEventListener('beforeunload', ask)
}
