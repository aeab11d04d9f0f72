import type { Routes } from './Routes'

/**
 * What each screen takes. A feature adds its screens in its `routes.ts`; a screen without an entry takes nothing.
 *
 *   declare module '@veltra/navigation/RouteParams' {
 *     interface RouteParams {
 *       [Routes.AssetPairDetails]: { baseSymbol: string; quoteSymbol: string; instrument?: string }
 *     }
 *   }
 */
export interface RouteParams {}

export type ParamsOf<Name extends Routes> = Name extends keyof RouteParams ? RouteParams[Name] : undefined

/** The parameters as a call's last argument: needed, optional or none, as the screen says. */
export type ParamsArgument<Name extends Routes> =
  undefined extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>]
