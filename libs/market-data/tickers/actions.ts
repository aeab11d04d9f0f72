import { createAction } from '@veltra/framework/createAction'

/** Loads the prices of all markets, unless they are there. The markets themselves follow. */
export const loadTickers = createAction('TICKERS/LOAD_TICKERS')
