export const hasOtherTabs: boolean = true

/**
 * Tells when another tab of this browser has written to the storage that all of them share, and under which key; without
 * one, when it may have.
 */
export const onOtherTabs = (listener: (storageKey?: string | null) => void) => {
  const controller = new AbortController()
  const { signal } = controller
  window.addEventListener('storage', ({ key }) => listener(key), { signal })
  // A tab that was put to sleep hears nothing.
  window.addEventListener('pageshow', () => listener(), { signal })
  document.addEventListener('visibilitychange', () => listener(), { signal })
  return () => controller.abort()
}
