import type { Routes } from '@veltra/navigation/Routes'

/** Exchange codes without a slash: "XBTUSD". */
interface PositionParams {
  assetPairId?: string
  /** The symbol of a future. */
  instrument?: string
  /** One position among those of a market. */
  transactionId?: string
}

/** The screens of open positions, which rows and menus of any feature open. */
declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.OpenSinglePositionDetail]: PositionParams
    [Routes.OpenSingleBundledPositionDetail]: PositionParams
    [Routes.OpenPositionNavigator]: { screen: Routes; params: PositionParams }
  }
}
