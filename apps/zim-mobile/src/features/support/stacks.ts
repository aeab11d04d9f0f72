import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'
import './routes'

const SupportScreen = lazyScreen(() => import('./screens/SupportScreen').then(m => m.SupportScreen))
const SupportPanel = lazyScreen(() => import('./screens/SupportPanel').then(m => m.SupportPanel))
const AppRaterPanel = lazyScreen(() => import('./screens/AppRaterPanel').then(m => m.AppRaterPanel))
const ChatScreen = lazyScreen(() => import('./screens/ChatScreen').then(m => m.ChatScreen))
const InAppSupportWelcome = lazyScreen(() =>
  import('./screens/InAppSupportWelcome').then(m => m.InAppSupportWelcome),
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  account: [[Routes.Support, SupportScreen]],
  // Help is asked for anywhere, and must close nothing that it is asked for in.
  root: [
    [Routes.InAppSupportWelcome, InAppSupportWelcome, PanelLayout],
    [Routes.FundingSupportPanel, SupportPanel, PanelLayout],
    [Routes.AppRaterPanel, AppRaterPanel, PanelLayout],
    ['SupportChat', ChatScreen, FullScreenLayout, isAuthenticatedSelector],
  ],
}
