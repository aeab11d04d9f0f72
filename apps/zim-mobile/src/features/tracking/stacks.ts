import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const AttPrompt = lazyScreen(() => import('./screens/AttPrompt').then(m => m.AttPrompt))

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = { root: [[Routes.AttPrompt, AttPrompt, FullScreenLayout]] }
