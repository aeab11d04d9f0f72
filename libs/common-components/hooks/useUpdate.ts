import { useReducer } from 'react'

const WRAP = 1_000_000

/** A function that makes the component render again. */
export const useUpdate = (): (() => void) => useReducer((count: number) => (count + 1) % WRAP, 0)[1]
