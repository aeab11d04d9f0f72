import { useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** Reviews by the keys of their routes whose money has gone, or may have. */
const finished = new Set<string>()

/**
 * For screens that send money. A browser's way forward opens a finished review again, on which one press would pay twice:
 * it closes by itself. Call `finish` once the exchange has taken the request, or may have.
 */
export const useReviewOnce = () => {
  const { key } = useRoute()
  const close = useEffectEvent(useNavigation().closeFlow)
  const [isOver] = useState(() => finished.has(key))
  useEffect(() => {
    if (isOver) close()
  }, [isOver])
  return { isOver, finish: () => void finished.add(key) }
}
