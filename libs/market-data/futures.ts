import type { Selector } from '@veltra/framework/state'

/** What the market lists need to know of a futures market. */
export interface FuturesInstrument {
  readonly symbol: string
  /** Both common names: "BTC/USD". */
  readonly pair: string
  /** "Perp", or when the contract matures. */
  readonly marketDescription: string
}

// The app lists no futures markets yet, so they are hidden from every user.

const NO_INSTRUMENTS: Readonly<Record<string, FuturesInstrument>> = Object.freeze({})

export const isFuturesRestrictedSelector: Selector<boolean> = () => true
export const hasFuturesInstrumentsLoadedSelector: Selector<boolean> = () => false
export const mapFuturesInstrumentsSelector: Selector<Readonly<Record<string, FuturesInstrument>>> = () =>
  NO_INSTRUMENTS
/** The instruments and their tickers have loaded. */
export const areFuturesReadySelector: Selector<boolean> = () => false
