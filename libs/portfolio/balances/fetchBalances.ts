import { call, put, select } from 'redux-saga/effects'
import { BalancesActions } from '@veltra/api/apiSlice'
import { runInSession } from '@veltra/framework/session'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import type { RootState } from '@veltra/framework/state'

const loadReader = () => import('./readBalances')

/**
 * Makes the task that asks for the balances, as after a withdrawal; otherwise the feed brings them. The request ends with
 * the session, and then nothing is stored or said.
 */
export const createFetchBalances = (
  showError: (error: unknown, state: RootState) => unknown,
  load = loadReader,
) => {
  const read = () =>
    runInSession(async checkSession => {
      const { getBalanceFromApi, createBalancesStore } = await load()
      checkSession()
      return { createBalancesStore, balances: await getBalanceFromApi() }
    })

  return function* fetchBalances() {
    try {
      const { createBalancesStore, balances }: Awaited<ReturnType<typeof read>> = yield call(read)
      yield put(createBalancesStore(balances, yield select()))
    } catch (error) {
      if (error instanceof SessionEnded) return
      yield put(BalancesActions.fetchError(error instanceof Error ? error.message : String(error)))
      yield call(showError, error, yield select())
    }
  }
}
