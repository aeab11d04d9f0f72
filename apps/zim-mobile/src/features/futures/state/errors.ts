import type { Selector } from '@veltra/framework/state'

export interface FuturesErrors {
  readonly websocket?: string
}

const NONE: FuturesErrors = Object.freeze({})

/** Nothing of the futures exchange runs yet, so nothing of it can fail. */
export const futuresErrorSelector: Selector<FuturesErrors> = () => NONE
