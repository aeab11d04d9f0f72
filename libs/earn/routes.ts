import type { Routes } from '@veltra/navigation/Routes'
import type { AutoEarnPromotionState } from './autoEarn'

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.AutoEarnOnboarding]: { flow: AutoEarnPromotionState }
  }
}
