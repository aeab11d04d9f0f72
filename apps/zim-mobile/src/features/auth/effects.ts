import { awaitAccount$ } from './state/awaitAccount.effects'
import { devicesEffects } from './state/devices.effects'
import { onSaveSession$, onShowPasscode$, onStoreUsedTFACode$ } from './state/lock.effects'

export const effects = [
  ...devicesEffects,
  awaitAccount$,
  onSaveSession$,
  onStoreUsedTFACode$,
  onShowPasscode$,
]
