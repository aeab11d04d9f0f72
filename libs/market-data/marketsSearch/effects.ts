import { map } from 'rxjs'
import { ofType, type Effect } from '@veltra/framework/effects'
import { assetPairsByNameSelector } from '../assets/selectors'
import { mapFuturesInstrumentsSelector } from '../futures'
import { requestRecentSearchMarketsUpdate, setRecentSearchMarkets } from './actions'
import { recentSearchMarketsSelector } from './reducer'

/** Puts the market that was just opened in front, and forgets those that the exchange no longer lists. */
const updateRecentSearches$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(requestRecentSearchMarketsUpdate),
    map(({ payload: { recentMarket, maxRecentCount } }) => {
      const state = state$.value
      const pairs = assetPairsByNameSelector(state)
      const instruments = mapFuturesInstrumentsSelector(state)
      const others = recentSearchMarketsSelector(state).filter(
        market => market !== recentMarket && (market in pairs || market in instruments),
      )
      return setRecentSearchMarkets([recentMarket, ...others].slice(0, maxRecentCount))
    }),
  )

export const marketsSearchEffects: readonly Effect[] = [updateRecentSearches$]
