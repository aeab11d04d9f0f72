import type { StackScreen } from '@veltra/navigation/createStack'
import { registerScreens } from '@veltra/navigation/holders'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const StakingSuccess = lazyScreen(() => import('./screens/StakingSuccess').then(m => m.StakingSuccess))
const StakingError = lazyScreen(() => import('./screens/StakingError').then(m => m.StakingError))
const StakingConfirmation = lazyScreen(
  () => import('./screens/StakingConfirmation').then(m => m.StakingConfirmation),
  [StakingSuccess, StakingError],
)
const UnstakingConfirmation = lazyScreen(
  () => import('./screens/UnstakingConfirmation').then(m => m.UnstakingConfirmation),
  [StakingSuccess, StakingError],
)
const StakingInputAmount = lazyScreen(() =>
  import('./screens/StakingInputAmount').then(m => m.StakingInputAmount),
)
const UnstakingInputAmount = lazyScreen(() =>
  import('./screens/UnstakingInputAmount').then(m => m.UnstakingInputAmount),
)
const StakingBondedWarning = lazyScreen(() =>
  import('./screens/StakingBondedWarning').then(m => m.StakingBondedWarning),
)
const StakingAUWarning = lazyScreen(() => import('./screens/StakingAUWarning').then(m => m.StakingAUWarning))
const StakingSelectCurrency = lazyScreen(() =>
  import('./screens/StakingSelectCurrency').then(m => m.StakingSelectCurrency),
)
const StakingSelectTerm = lazyScreen(() =>
  import('./screens/StakingSelectTerm').then(m => m.StakingSelectTerm),
)
const WhatIsStaking = lazyScreen(() => import('./screens/WhatIsStaking').then(m => m.WhatIsStaking))

/** From the choice of an asset to the word that it earns, and the way back. */
export const STAKING_SCREENS: readonly StackScreen[] = [
  [Routes.StakingConfirmation, StakingConfirmation],
  [Routes.UnstakingConfirmation, UnstakingConfirmation],
  [Routes.StakingError, StakingError],
  [Routes.WhatIsStaking, WhatIsStaking],
  [Routes.StakingInputAmount, StakingInputAmount],
  [Routes.UnstakingInputAmount, UnstakingInputAmount],
  [Routes.StakingSelectCurrency, StakingSelectCurrency],
  [Routes.StakingSuccess, StakingSuccess],
  [Routes.StakingSelectTerm, StakingSelectTerm],
  [Routes.StakingBondedWarning, StakingBondedWarning],
  [Routes.StakingAUWarning, StakingAUWarning],
]
registerScreens(Routes.Staking, STAKING_SCREENS)
