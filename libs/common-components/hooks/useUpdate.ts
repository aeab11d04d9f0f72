// Part of the package's interface; the app's own screens don't call it.

import { useReducer } from 'react'

const WRAP = 1_000_000

/** A function that makes the component render again. */
export const useUpdate = (): (() => void) => useReducer((count: number) => (count + 1) % WRAP, 0)[1]
