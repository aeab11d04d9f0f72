import type { Routes } from '@veltra/navigation/Routes'

/** The history of balances, which flows of funding lead to. */
declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.PortfolioHistory]: { assetId?: string; defaultTab?: 'spot' | 'futures' } | undefined
  }
}
