import type { StackScreen } from '@veltra/navigation/createStack'
import { registerScreens } from '@veltra/navigation/holders'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const loadError = () => import('./screens/StakingError')
const loadSuccess = () => import('./screens/StakingSuccess')

/** A browser that loses its connection while money moves could not load the screen that tells what became of it. */
const withOutcomes = async <Module>(confirmation: Promise<Module>) => {
  const [module] = await Promise.all([confirmation, loadError(), loadSuccess()])
  return module
}

const StakingConfirmation = lazyScreen(() =>
  withOutcomes(import('./screens/StakingConfirmation')).then(m => m.StakingConfirmation),
)
const UnstakingConfirmation = lazyScreen(() =>
  withOutcomes(import('./screens/UnstakingConfirmation')).then(m => m.UnstakingConfirmation),
)
const StakingError = lazyScreen(() => loadError().then(m => m.StakingError))
const StakingInputAmount = lazyScreen(() =>
  import('./screens/StakingInputAmount').then(m => m.StakingInputAmount),
)
const UnstakingInputAmount = lazyScreen(() =>
  import('./screens/UnstakingInputAmount').then(m => m.UnstakingInputAmount),
)
const StakingSuccess = lazyScreen(() => loadSuccess().then(m => m.StakingSuccess))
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
