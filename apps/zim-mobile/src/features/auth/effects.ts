import type { Effect } from '@veltra/framework/effects'
import type { EffectGroups } from '@veltra/navigation/Feature'
import { awaitAccount$ } from './state/awaitAccount.effects'
import { devicesEffects } from './state/devices.effects'
import { onSaveSession$, onShowPasscode$, onStoreUsedTFACode$ } from './state/lock.effects'
import { restoreSession$ } from './state/session.effects'
import { onLogout$ } from './state/signOut.effects'

const authEffects: readonly Effect[] = [
  awaitAccount$,
  onSaveSession$,
  restoreSession$,
  onLogout$,
  onStoreUsedTFACode$,
  onShowPasscode$,
]

export const effects: EffectGroups = { 1: devicesEffects, 41: authEffects }
