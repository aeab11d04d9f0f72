import { useState } from 'react'
import { useConst, useConstCallback } from '@veltra/design/hooks'
import { useUnmount } from './useUnmount'

interface Steps<State> {
  getNextState: (current: State, elapsedInMs: number) => State
  getNextDuration?: (state: State) => number | undefined
  onChange: (state: State) => void
}

const createTimer = <State>(state: State, { getNextState, getNextDuration, onChange }: Steps<State>) => {
  let startedAt = Date.now()
  let period: number | undefined
  let running: ReturnType<typeof setInterval> | undefined

  function clearTimer() {
    clearInterval(running)
    running = undefined
  }

  /** Takes the period that the state asks for, unless it is given one. */
  function startTimer(given?: number) {
    clearTimer()
    period = given ?? getNextDuration?.(state) ?? period
    if (period) {
      startedAt = Date.now()
      running = setInterval(updateState, period)
    }
    return clearTimer
  }

  function updateState() {
    state = getNextState(state, Date.now() - startedAt)
    onChange(state)
    if (!getNextDuration) return
    const next = getNextDuration(state)
    if (next === period) return
    period = next
    if (!running) return
    if (next) startTimer(next)
    else clearTimer()
  }

  return { startTimer, updateState, clearTimer }
}

/**
 * A state that a repeating timer moves on. After every tick the state itself says when the next one is due, or that
 * there is none.
 */
export const useDeltaInterval = <State>(
  initialState: State,
  getNextState: (initial: State, current: State, elapsedInMs: number) => State,
  getNextDuration?: (state: State) => number | undefined,
) => {
  const [state, onChange] = useState(initialState)
  const latestState = useConstCallback((current: State, elapsedInMs: number) =>
    getNextState(initialState, current, elapsedInMs),
  )
  const latestDuration = useConstCallback((current: State) => getNextDuration?.(current))
  const { startTimer, updateState, clearTimer } = useConst(() =>
    createTimer(initialState, {
      getNextState: latestState,
      getNextDuration: getNextDuration && latestDuration,
      onChange,
    }),
  )
  useUnmount(clearTimer)

  return { state, startTimer, updateState }
}
