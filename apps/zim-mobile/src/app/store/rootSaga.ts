import type { Effect } from 'redux-saga/effects'
import { all } from 'redux-saga/effects'

/** The watchers of the background tasks; a feature that needs one adds its line. */
const BACKGROUND_TASKS: Effect[] = []

export function* rootSaga() {
  yield all(BACKGROUND_TASKS)
}
