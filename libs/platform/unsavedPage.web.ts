/** Has the browser ask before it drops a page that knows what is stored nowhere else. Returns what ends it. */
export const guardUnsavedPage = () => {
  const ask = (event: Event) => event.preventDefault()
  window.addEventListener('beforeunload', ask)
  return () => window.removeEventListener('beforeunload', ask)
}
