import { createSelector } from 'reselect'
import { appQuotesSelector } from '@veltra/app-shared/appShared/selectors'
import { allAssetsMapSelector } from './selectors'

/** The currencies in which the app shows values, as far as the exchange knows them: codes by asset id. */
export const AppQuoteCurrencies = createSelector(
  [appQuotesSelector, allAssetsMapSelector],
  (quotes, assets): ReadonlyMap<string, string> =>
    new Map(quotes.flatMap(id => (assets[id] ? [[id, assets[id].asset] as const] : []))),
)
