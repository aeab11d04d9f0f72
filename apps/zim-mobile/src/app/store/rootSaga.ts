import type { Effect } from 'redux-saga/effects'
import { all } from 'redux-saga/effects'
import { BalancesActions } from '@veltra/api/apiSlice'
import { createFetchBalances } from '@veltra/portfolio/balances/fetchBalances'
import { takeEverySafely, takeLeadingByParams } from './watchers'

const fetchBalances = createFetchBalances()

/** The watchers of the background tasks; a feature that needs one adds its line. */
const BACKGROUND_TASKS: Effect[] = [
  takeLeadingByParams(BalancesActions.fetch.type, fetchBalances),
  takeEverySafely(BalancesActions.fetchDirect.type, fetchBalances),
]

export function* rootSaga() {
  yield all(BACKGROUND_TASKS)
}
