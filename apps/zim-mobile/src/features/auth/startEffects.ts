import type { Effect } from '@veltra/framework/effects'
import { restoreSession$ } from './state/session.effects'
import { onLogout$ } from './state/signOut.effects'

export const startEffects: readonly Effect[] = [restoreSession$, onLogout$]
