import { createStack } from '@veltra/navigation/createStack'
import { noHeadersOption, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

export const AutoEarnActivateScreen = lazyScreen(() =>
  import('./screens/AutoEarnActivateScreen').then(m => m.AutoEarnActivateScreen),
)
const AutoEarnSuccessScreen = lazyScreen(() =>
  import('./screens/AutoEarnSuccessScreen').then(m => m.AutoEarnSuccessScreen),
)
const AutoEarnSelectionScreen = lazyScreen(() =>
  import('./screens/AutoEarnSelectionScreen').then(m => m.AutoEarnSelectionScreen),
)
const AutoEarnExitFlowPanel = lazyScreen(() =>
  import('./screens/AutoEarnExitFlowPanel').then(m => m.AutoEarnExitFlowPanel),
)
export const AutoEarnPausePanel = lazyScreen(() =>
  import('./screens/AutoEarnPausePanel').then(m => m.AutoEarnPausePanel),
)
export const AutoEarnSettingsScreen = lazyScreen(() =>
  import('./screens/AutoEarnSettingsScreen').then(m => m.AutoEarnSettingsScreen),
)

export const AutoEarnStack = createStack(
  Routes.AutoEarnOnboarding,
  [
    [Routes.AutoEarnActivate, AutoEarnActivateScreen],
    [Routes.AutoEarnSuccess, AutoEarnSuccessScreen],
    [Routes.AutoEarnSelection, AutoEarnSelectionScreen],
    [Routes.AutoEarnExitFlowPanel, AutoEarnExitFlowPanel, PanelLayout],
  ],
  { ...noHeadersOption, animationTypeForReplace: 'push' },
)
