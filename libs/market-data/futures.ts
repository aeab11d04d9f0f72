import type { RootState, Selector } from '@veltra/framework/state'

/** What the market lists need to know of a futures market. */
export interface FuturesInstrument {
  readonly symbol: string
  /** Both common names: "BTC/USD". */
  readonly pair: string
  /** "Perp", or when the contract matures. */
  readonly marketDescription: string
}

export interface FuturesErrors {
  readonly websocket?: string
}

// The app lists no futures markets yet, so they are hidden from every user, and nothing of them can fail.

const NO_ERRORS: FuturesErrors = Object.freeze({})
export const futuresErrorSelector: Selector<FuturesErrors> = () => NO_ERRORS

const NO_INSTRUMENTS: Readonly<Record<string, FuturesInstrument>> = Object.freeze({})

export const isFuturesRestrictedSelector: Selector<boolean> = () => true
export const hasFuturesInstrumentsLoadedSelector: Selector<boolean> = () => false
export const mapFuturesInstrumentsSelector: Selector<Readonly<Record<string, FuturesInstrument>>> = () =>
  NO_INSTRUMENTS
/** The instruments and their tickers have loaded. */
export const areFuturesReadySelector: Selector<boolean> = () => false
export const futureInstrumentSelector = (state: RootState, { symbol }: { symbol: string }) =>
  mapFuturesInstrumentsSelector(state)[symbol]
/** The words are those of a spot market. */
export const futuresInstrumentStatusSelector = (_state: RootState, _instrument: { symbol: string }) =>
  'online'
