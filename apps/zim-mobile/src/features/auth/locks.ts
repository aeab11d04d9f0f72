import { lazyScreen } from '@veltra/navigation/lazyScreen'

/** What lies over the whole app until the user has unlocked it. */
export const PasscodeLogin = lazyScreen(() => import('./screens/PasscodeLogin').then(m => m.PasscodeLogin))
export const RetryBiometrics = lazyScreen(() =>
  import('./screens/RetryBiometrics').then(m => m.RetryBiometrics),
)
