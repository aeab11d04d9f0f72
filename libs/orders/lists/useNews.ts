import { useRef, useState } from 'react'
import { useConstCallback } from '@veltra/design/hooks'

/** Loads what is new in a list, one request at a time. A failure leaves the list as it is. */
export const useNews = (load: () => Promise<unknown>) => {
  const isRunning = useRef(false)
  const [isFetchingNewItems, setIsFetchingNewItems] = useState(false)
  const fetchNewData = useConstCallback(async () => {
    if (isRunning.current) return
    isRunning.current = true
    setIsFetchingNewItems(true)
    await load().catch(() => undefined)
    isRunning.current = false
    setIsFetchingNewItems(false)
  })
  return { isFetchingNewItems, fetchNewData }
}
