import type { Link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.Login]: { screen: Routes; params?: object } | undefined
    [Routes.VerifyDevice]: { username: string; isSignInApproval: boolean }
  }
}

export const links: readonly Link[] = [
  { path: 'zim-mobile-reset-password', to: Routes.CreateNewPassword, secret: 'key' },
]
