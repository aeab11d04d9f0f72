import type { Routes } from '@veltra/navigation/Routes'

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.AssetPairDetails]: { baseSymbol: string; quoteSymbol: string; instrument?: string }
  }
}
