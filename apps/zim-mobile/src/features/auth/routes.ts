import { link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.Login]: { screen: Routes; params?: object } | undefined
    /** The key comes by e-mail. */
    [Routes.CreateNewPassword]: { key?: string } | undefined
    [Routes.VerifyDevice]: { username: string; isSignInApproval: boolean }
  }
}

export const links = [link('zim-mobile-reset-password', Routes.CreateNewPassword, { secret: 'key' })]
