import { useState } from 'react'

/** Something, or how it was when last seen: a screen that shows it doesn't go blank once it is gone. */
export const useLastSeen = <Value>(value: Value | null | undefined) => {
  const [lastSeen, setLastSeen] = useState(value)
  if (value && value !== lastSeen) setLastSeen(value)
  return value ?? lastSeen
}
