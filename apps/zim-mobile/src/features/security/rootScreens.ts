import { placeToCome } from '@veltra/common-components/placeToCome'
import type { StackScreen } from '@veltra/navigation/createStack'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

/** Opened by name from anywhere, above the screen that the user sees. */
export const securityRootScreens: readonly StackScreen[] = [
  [Routes.SecurityStack, placeToCome('Security')],
  [Routes.SecurityAboveEverything, placeToCome('Security'), FullScreenLayout],
  [Routes.TfaInput, placeToCome('Enter your code')],
  [Routes.TradingTfaInput, placeToCome('Enter your code'), FullScreenLayout],
  [Routes.FundingTfaInput, placeToCome('Enter your code'), FullScreenLayout],
  [Routes.StepUpTfaInput, placeToCome('Enter your code'), FullScreenLayout],
  [Routes.StepUpTfaView, placeToCome('Enter your code'), FullScreenLayout],
  [Routes.OtherTfaMethodsPanel, placeToCome('Other methods'), PanelLayout],
  ['TFAMethods', placeToCome('Other methods'), PanelLayout],
]
