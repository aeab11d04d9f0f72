import type { ThemeName } from '@veltra/design/theme'
import { getCurrentRoute, navigatorRef } from '@veltra/navigation/navigationService'
import { isOnSheet } from '@veltra/navigation/presentation'
import { handleStatusBarChange } from '@veltra/navigation/statusBar'
import { setStatusBarStyle } from '@veltra/platform/statusBar'

export type VideoEvent = { eventType?: string }

/** What a page says that is no event of its player counts as nothing. */
export const readVideoEvent = (message: string): VideoEvent => {
  try {
    const event: unknown = JSON.parse(message)
    return typeof event === 'object' && event !== null ? event : {}
  } catch {
    return {}
  }
}

/** Keeps the status bar legible: a video that fills the screen is dark in both themes. */
export const handleVideoEvents = (theme: ThemeName, { eventType }: VideoEvent, _hasPlayed: boolean) => {
  if (eventType === 'webkitbeginfullscreen') setStatusBarStyle('light-content')
  if (eventType === 'webkitendfullscreen') {
    const state = navigatorRef.current?.getRootState()
    handleStatusBarChange(getCurrentRoute()?.name ?? '', theme, true, state && isOnSheet(state))
  }
}
