import { useEffect, useState } from 'react'

/** The value once it has stayed the same for a while. */
export const useDebounced = <Value>(value: Value, delayInMs: number) => {
  const [settled, setSettled] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), delayInMs)
    return () => clearTimeout(timer)
  }, [value, delayInMs])
  return settled
}
