import type { Feature } from '@veltra/navigation/Feature'
import { PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const InteracInputAmount = lazyScreen(() =>
  import('./amount/InteracInputAmount').then(m => m.InteracInputAmount),
)
const InteracSuccess = lazyScreen(() => import('./result/InteracSuccess').then(m => m.InteracSuccess))
const InteracError = lazyScreen(() => import('./result/InteracError').then(m => m.InteracError))
const InteracConfirmation = lazyScreen(
  () => import('./review/InteracConfirmation').then(m => m.InteracConfirmation),
  [InteracSuccess, InteracError],
)
const InteracFundingInfoPanel = lazyScreen(() =>
  import('./amount/InteracFundingInfoPanel').then(m => m.InteracFundingInfoPanel),
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  funding: [
    [Routes.InteracInputAmount, InteracInputAmount],
    [Routes.InteracConfirmation, InteracConfirmation],
    [Routes.InteracSuccess, InteracSuccess],
    [Routes.InteracError, InteracError],
  ],
  root: [[Routes.InteracFundingInfoPanel, InteracFundingInfoPanel, PanelLayout]],
}
