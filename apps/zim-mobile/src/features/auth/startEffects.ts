import type { Effect } from '@veltra/framework/effects'
import { askForPasscodeAgain$, restoreSession$ } from './state/session.effects'
import { onLogout$ } from './state/signOut.effects'

export const startEffects: readonly Effect[] = [restoreSession$, askForPasscodeAgain$, onLogout$]
