import { placeToCome } from '@veltra/common-components/placeToCome'

/** What lies over the whole app until the user has unlocked it. */
export const PasscodeLogin = placeToCome('Passcode')
export const RetryBiometrics = placeToCome('Unlock')
