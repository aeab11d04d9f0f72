import { appState$, getAppState } from '@veltra/platform/appState'

interface ForegroundHandlers {
  onLeave?: () => void
  onReturn: () => void
}

/** Tells when the app goes to the background and when it comes back to the front. */
export const watchForeground = ({ onLeave, onReturn }: ForegroundHandlers) => {
  let last = getAppState()
  const subscription = appState$.subscribe(state => {
    const before = last
    last = state
    if (state === before) return
    if (state === 'background') onLeave?.()
    if (state === 'active') onReturn()
  })
  return () => subscription.unsubscribe()
}
