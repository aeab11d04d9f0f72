import { useEffect, useEffectEvent, useState } from 'react'

/** Takes the latest value only so often, however fast it changes. It counts as another by its text. */
export const useRegularValue = <Value>(value: Value, everyMs: number) => {
  const [taken, setTaken] = useState(value)
  const take = useEffectEvent(() =>
    setTaken(last => (JSON.stringify(last) === JSON.stringify(value) ? last : value)),
  )
  useEffect(() => {
    const timer = setInterval(() => take(), everyMs)
    return () => clearInterval(timer)
  }, [everyMs])
  return taken
}
