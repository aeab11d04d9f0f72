import { BehaviorSubject, Subject, VirtualTimeScheduler } from 'rxjs'
import { onTestFinished } from 'vitest'
import type { Action } from '@veltra/framework/createAction'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'

/** Promises that settle one after the other until an answer is there. */
const TURNS = 50

/** Time that passes only when the test says so. */
class Clock extends VirtualTimeScheduler {
  /** Lets requests answer and this many milliseconds go by. */
  async pass(milliseconds = 0) {
    const end = this.frame + milliseconds
    for (let turn = 0; turn < TURNS; turn++) {
      await Promise.resolve()
      this.maxFrames = end
      this.flush()
    }
    this.frame = end
  }
}

export const createClock = () => new Clock()

/**
 * Runs an effect on its own, on a state that the test makes up, or on `stateAfter(…)`. `answers` holds what it dispatches.
 *
 *   const clock = createClock()
 *   const { send, answers } = runEffect(createRetryEffect(feed, clock), { auth: { authenticated: true } })
 *   send(feedLost())
 *   await clock.pass(30_000)
 *   expect(answers).toEqual([openFeed()])
 */
export const runEffect = (effect: Effect, state: object = {}) => {
  const action$ = new Subject<Action>()
  const state$ = new BehaviorSubject(state as RootState)
  const answers: Action[] = []
  const running = effect(action$, state$).subscribe(action => answers.push(action))
  onTestFinished(() => running.unsubscribe())
  return {
    answers,
    send: (action: Action) => action$.next(action),
    setState: (next: object) => state$.next(next as RootState),
  }
}
