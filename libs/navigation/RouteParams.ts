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

/** The names in `Routes`, and those that features declare with their parameters. */
export type RouteName = Routes | (keyof RouteParams & string)

export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams ? RouteParams[Name] : undefined

/** The parameters as a call's last argument: needed, optional or none, as the screen says. */
export type ParamsArgument<Name extends RouteName> =
  undefined extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>]
