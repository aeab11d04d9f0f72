import type { Effect } from '@veltra/framework/effects'
import { restoreSession$ } from './state/session.effects'
import { onLogout$ } from './state/signOut.effects'

export const authEffects: readonly Effect[] = [restoreSession$, onLogout$]
