import { authenticatedSelector } from '@veltra/authentication/auth'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'
import { SecurityStackComponent } from './SecurityStack'

const TfaInput = lazyScreen(() => import('./screens/TfaInput').then(m => m.TfaInput))
const TradingTfaInput = lazyScreen(() => import('./screens/TradingTfaInput').then(m => m.TradingTfaInput))
const FundingTfaInput = lazyScreen(() => import('./screens/FundingTfaInput').then(m => m.FundingTfaInput))
const StepUpTfaInput = lazyScreen(() => import('./screens/StepUpTfaInput').then(m => m.StepUpTfaInput))
const StepUpTfaView = lazyScreen(() => import('./screens/StepUpTfaView').then(m => m.StepUpTfaView))
const SecurityScreen = lazyScreen(() =>
  import('./overview/screens/SecurityScreen').then(m => m.SecurityScreen),
)
const SecurityAboveEverything = lazyScreen(() =>
  import('./overview/screens/SecurityAboveEverything').then(m => m.SecurityAboveEverything),
)
const TFAMethodPanel = lazyScreen(() => import('./screens/TFAMethodPanel').then(m => m.TFAMethodPanel))
const OtherTfaMethodsPanel = lazyScreen(() =>
  import('./screens/OtherTfaMethodsPanel').then(m => m.OtherTfaMethodsPanel),
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  account: [[Routes.Security, SecurityScreen, undefined, authenticatedSelector]],
  root: [
    [Routes.SecurityStack, SecurityStackComponent],
    [Routes.SecurityAboveEverything, SecurityAboveEverything, FullScreenLayout],
    [Routes.TfaInput, TfaInput],
    [Routes.TradingTfaInput, TradingTfaInput, FullScreenLayout],
    [Routes.FundingTfaInput, FundingTfaInput, FullScreenLayout],
    [Routes.StepUpTfaInput, StepUpTfaInput, FullScreenLayout],
    [Routes.StepUpTfaView, StepUpTfaView, FullScreenLayout],
    [Routes.OtherTfaMethodsPanel, OtherTfaMethodsPanel, PanelLayout],
    ['TFAMethods', TFAMethodPanel, PanelLayout],
  ],
}
