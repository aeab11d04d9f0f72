import type { Feature } from '@veltra/navigation/Feature'
import { PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const FTUEPanel = lazyScreen(() => import('./screens/FTUEPanel').then(m => m.FTUEPanel))

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = { root: [[Routes.FTUEPanel, FTUEPanel, PanelLayout]] }
