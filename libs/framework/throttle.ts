import type { Middleware } from 'redux'
import type { Action } from './createAction'

interface ThrottledAction extends Action {
  meta: { throttleMs: number }
}

const isThrottled = (action: unknown): action is ThrottledAction =>
  typeof (action as Partial<ThrottledAction>).meta?.throttleMs === 'number'

/** Marks an action, of which then at most one of its type passes per window. */
export const throttleAction = <Marked extends Action>(action: Marked, throttleMs: number) => ({
  ...action,
  meta: { throttleMs },
})

/** Lets the first marked action of a window through and drops the others. */
export const createThrottleMiddleware =
  (now: () => number = Date.now): Middleware =>
  () => {
    const passedAt = new Map<string, number>()
    return next => action => {
      if (!isThrottled(action)) return next(action)
      const last = passedAt.get(action.type)
      if (last !== undefined && now() - last < action.meta.throttleMs) return action
      passedAt.set(action.type, now())
      return next(action)
    }
  }
