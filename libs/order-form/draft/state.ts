import type { PersistRecord } from '@veltra/framework/persist'
import type { OrderForm } from './OrderForm'
import type { SideForm } from './sideForms'

export type OrderFormField =
  | 'amount'
  | 'price'
  | 'price2'
  | 'total'
  | 'displayVolume'
  | 'trailingStop'
  | 'closeTrailingStop'
  | 'timeInForce'
/** Text keys of what is wrong with each field. */
export type OrderFormErrors = Readonly<Partial<Record<OrderFormField, readonly string[]>>>

/** What the user answers when an order exceeds what suits them. */
export type SuitabilityLimitConfirmation = 'confirmed' | 'canceled'

export interface SpotCreateOrderState {
  /** Of the pair whose form is the current one: "XBTUSD". Empty until the user opens a market. */
  readonly assetPairId: string
  /** The drafts of new orders. */
  readonly orderForms: Readonly<Record<string, OrderForm>>
  readonly sideForms: readonly SideForm[]
  /** The pair in whose fields the user has been since the last order was sent. */
  readonly formInUse: string | null
  readonly skipOrderConfirmation: boolean
  /** Forms outlive their order and a visit to the market. */
  readonly persistOrderFormDetails: boolean
  readonly tradingTfa: string | null
  readonly viewedMarginTerms: boolean
  readonly dismissedMarginBanner: boolean
  /** Of the current form. */
  readonly errors: OrderFormErrors
  readonly suitabilityLimitConfirmationStatus: SuitabilityLimitConfirmation | null
}

declare module '@veltra/framework/state' {
  interface RootState {
    spotCreateOrder: SpotCreateOrderState & PersistRecord
  }
}

export const NO_ERRORS: OrderFormErrors = Object.freeze({})

export const INITIAL_STATE: SpotCreateOrderState = Object.freeze<SpotCreateOrderState>({
  assetPairId: '',
  orderForms: {},
  sideForms: [],
  formInUse: null,
  skipOrderConfirmation: false,
  persistOrderFormDetails: false,
  tradingTfa: null,
  viewedMarginTerms: false,
  dismissedMarginBanner: false,
  errors: NO_ERRORS,
  suitabilityLimitConfirmationStatus: null,
})
