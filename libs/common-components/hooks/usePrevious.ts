import { useEffect, useRef } from 'react'

/** The value of the previous render; none at the first. */
export const usePrevious = <Value>(value: Value): Value | undefined => {
  const previous = useRef<Value>(undefined)
  useEffect(() => {
    previous.current = value
  })
  // A state would render once more, and then be the value of this render.
  // oxlint-disable-next-line react/refs
  return previous.current
}
