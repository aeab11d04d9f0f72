import { useEffect, useState } from 'react'
import { useSelector } from 'react-redux'
import { useSelectorSnapshot } from '@veltra/app-shared/appShared'
import { minutes } from '@veltra/app-shared/utils/time'
import type { RootState } from '@veltra/framework/state'
import { hasStore } from '@veltra/platform/storeReview'
import { shouldShowAppRaterDialog } from '@veltra/support/appRater'
import { ordersCount } from '@veltra/app-shared/appState/selectors'

/** Whether to ask for a rating: only after an order since the start, while the user is content. */
export const useAppRater = () => {
  const [now, setNow] = useState(() => Date.now())
  useEffect(() => {
    const clock = setInterval(() => setNow(Date.now()), minutes(1))
    return () => clearInterval(clock)
  }, [])

  const ordersAtStart = useSelectorSnapshot(ordersCount)
  return useSelector(
    (state: RootState) =>
      hasStore() && ordersCount(state) > ordersAtStart && shouldShowAppRaterDialog(state, now),
  )
}
