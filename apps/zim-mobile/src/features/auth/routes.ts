import type { Routes } from '@veltra/navigation/Routes'

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.Login]: { screen: Routes } | undefined
  }
}
