import { createStack } from '@veltra/navigation/createStack'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, noHeadersOption } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const TransferSelectAsset = lazyScreen(() =>
  import('./screens/TransferSelectAsset').then(m => m.TransferSelectAsset),
)
const TransferAmount = lazyScreen(() => import('./screens/TransferAmount').then(m => m.TransferAmount))
const TransferSuccess = lazyScreen(() => import('./screens/TransferSuccess').then(m => m.TransferSuccess))
const TransferReview = lazyScreen(
  () => import('./screens/TransferReview').then(m => m.TransferReview),
  [TransferSuccess],
)

const TransferStackComponent = createStack(
  Routes.Transfer,
  [
    [Routes.TransferSelectAsset, TransferSelectAsset],
    [Routes.TransferAmount, TransferAmount],
    [Routes.TransferReview, TransferReview],
    [Routes.TransferSuccess, TransferSuccess],
  ],
  { ...noHeadersOption, animationTypeForReplace: 'push' },
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  root: [[Routes.Transfer, TransferStackComponent, FullScreenLayout]],
}
