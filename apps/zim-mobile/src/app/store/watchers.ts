import type { Task } from 'redux-saga'
import { call, fork, race, take, type ActionPattern } from 'redux-saga/effects'
import { recordError } from '@veltra/app-shared/recordError'
import type { Action } from '@veltra/framework/createAction'

export type Worker = (action: Action) => unknown

/** One worker's failure must not end the task that all watchers share. */
export function* runSafely(worker: Worker, action: Action) {
  try {
    yield call(worker, action)
  } catch (error) {
    recordError(error)
  }
}

export const takeEverySafely = (type: string, worker: Worker) =>
  fork(function* watch() {
    while (true) {
      const action: Action = yield take(type)
      yield fork(runSafely, worker, action)
    }
  })

/** Drops an action while a run with the same parameters is going. */
export const takeLeadingByParams = (type: string, worker: Worker) =>
  fork(function* watch() {
    const running = new Map<string, Task>()
    while (true) {
      const action: Action = yield take(type)
      const params = JSON.stringify(action.payload) ?? ''
      if (!running.get(params)?.isRunning()) running.set(params, yield fork(runSafely, worker, action))
    }
  })

/** Runs the worker from a start action until it ends or a stop action cancels it. */
export const takeStartStop = (start: ActionPattern, stop: ActionPattern, worker: Worker) =>
  fork(function* watch() {
    while (true) {
      const action: Action = yield take(start)
      yield race([call(runSafely, worker, action), take(stop)])
    }
  })
