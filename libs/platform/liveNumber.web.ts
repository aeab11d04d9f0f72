import { useState } from 'react'
import type { LiveNumber } from './liveNumber'

export type { LiveNumber } from './liveNumber'

/**
 * What Reanimated takes for a shared value of its own. It is made without Reanimated, which is too large for the first
 * screens of a browser.
 */
export const createLiveNumber = (): LiveNumber => {
  const listeners = new Map<number, (value: number) => void>()
  let current = 0
  const get = () => current
  const set: LiveNumber['set'] = next => {
    current = typeof next === 'function' ? next(current) : next
    listeners.forEach(listener => listener(current))
  }
  const live: LiveNumber & { _isReanimatedSharedValue: true } = {
    get,
    set,
    get value() {
      return current
    },
    set value(next) {
      set(next)
    },
    modify: change => set(change ?? current),
    addListener: (id, listener) => void listeners.set(id, listener),
    removeListener: id => void listeners.delete(id),
    _isReanimatedSharedValue: true,
  }
  return live
}

export const useLiveNumber = () => useState(createLiveNumber)[0]
