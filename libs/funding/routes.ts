import type { Routes } from '@veltra/navigation/Routes'

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.Funding]:
      | { screen: Routes; params?: object }
      | { type?: 'deposit' | 'withdraw'; assetId?: string; isFiat?: boolean }
      | undefined
    [Routes.Transfer]: { screen: Routes; params?: object } | undefined
  }
}
