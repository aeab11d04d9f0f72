import { placeToCome } from '@veltra/common-components/placeToCome'
import type { StackScreen } from '@veltra/navigation/createStack'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

/** Opened by name from anywhere, above the screen that the user sees. */
export const supportRootScreens: readonly StackScreen[] = [
  [Routes.DynamicContentWhatsNew, placeToCome('What’s new'), FullScreenLayout],
  [Routes.AppRaterPanel, placeToCome('Rate the app'), PanelLayout],
]
