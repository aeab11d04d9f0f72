import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  root: [
    [Routes.SecurityStack, placeToCome('Security')],
    [Routes.SecurityAboveEverything, placeToCome('Security'), FullScreenLayout],
    [Routes.TfaInput, placeToCome('Enter your code')],
    [Routes.TradingTfaInput, placeToCome('Enter your code'), FullScreenLayout],
    [Routes.FundingTfaInput, placeToCome('Enter your code'), FullScreenLayout],
    [Routes.StepUpTfaInput, placeToCome('Enter your code'), FullScreenLayout],
    [Routes.StepUpTfaView, placeToCome('Enter your code'), FullScreenLayout],
    [Routes.OtherTfaMethodsPanel, placeToCome('Other methods'), PanelLayout],
    ['TFAMethods', placeToCome('Other methods'), PanelLayout],
  ],
}
