import type { AlertId, MarketAlertTrigger } from '@veltra/api/operations/alertRecords'
import type { Routes } from '@veltra/navigation/Routes'

/** The screens that the rows of price alerts open. */
declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.CreateAlertPanelInsideModal]: {
      alertToEditId: AlertId
      isEditting: true
      initialPrice: string
      initialPredicate: MarketAlertTrigger['condition']['predicate']
      /** Both exchange codes with a slash: "XBT/USD". */
      initialAsset: string
      /** The symbol of a future. */
      instrument?: string
    }
  }
}
