import type { Feature } from '@veltra/navigation/Feature'
import { CardLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const FeesInfoScreen = lazyScreen(() => import('./screens/FeesInfoScreen').then(m => m.FeesInfoScreen))

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = { root: [[Routes.FeesInfo, FeesInfoScreen, CardLayout]] }
