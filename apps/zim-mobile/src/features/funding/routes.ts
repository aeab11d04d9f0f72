import type { Link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.Funding]:
      { screen: Routes; params?: object } | { type: 'deposit' | 'withdraw'; assetId?: string } | undefined
  }
}

export const links: readonly Link[] = [{ path: 'goToFunding/:type?', to: Routes.Funding }]
