import { call, put, select } from 'redux-saga/effects'
import { BalancesActions, cryptoBalancesSelector } from '@veltra/api/apiSlice'
import type { Balances } from '@veltra/api/apiSlice/actions/balances'
import { runInSession } from '@veltra/framework/session'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import type { RootState } from '@veltra/framework/state'
import { areAssetsKnownSelector } from '@veltra/market-data/assets/selectors'

const loadReader = () => import('./readBalances')

/**
 * Makes the task that asks for the balances, as after a withdrawal; otherwise the feed brings them. The request ends with
 * the session, and then nothing is stored. What can't be had is marked where it is shown: nobody may have asked.
 */
export const createFetchBalances = (load = loadReader) => {
  const read = () =>
    runInSession(async checkSession => {
      const { getBalanceFromApi, createBalancesStore } = await load()
      checkSession()
      return { createBalancesStore, balances: await getBalanceFromApi() }
    })

  let lastBegun = 0
  let lastShown: { turn: number; balances: Balances | null } = { turn: 0, balances: null }

  return function* fetchBalances() {
    const turn = ++lastBegun
    const before: Balances | null = yield select(cryptoBalancesSelector)
    /** A later answer has come, or the feed has told of a change since. */
    const isOutdated = (state: RootState) => {
      const balances = cryptoBalancesSelector(state)
      return turn < lastShown.turn || (balances !== before && balances !== lastShown.balances)
    }
    try {
      const { createBalancesStore, balances }: Awaited<ReturnType<typeof read>> = yield call(read)
      const state: RootState = yield select()
      // Without the assets every balance would be missing, and the user would seem to have nothing. A slow answer may count
      // money that has left since.
      if (!areAssetsKnownSelector(state) || isOutdated(state)) return
      const store = createBalancesStore(balances, state)
      lastShown = { turn, balances: store.payload.cryptoBalances }
      yield put(store)
    } catch (error) {
      if (error instanceof SessionEnded || isOutdated(yield select())) return
      yield put(BalancesActions.fetchError(error instanceof Error ? error.message : String(error)))
    }
  }
}
