import { useEffect } from 'react'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** Closes a review once there is nothing left to confirm, as when the account has been removed in another tab. */
export const useLeaveWhenVoid = (isVoid: boolean) => {
  const { goBack } = useNavigation()
  const whenInFront = useWhenInFront()
  const leave = useEffectEvent(async () => {
    if (await whenInFront()) goBack()
  })
  useEffect(() => {
    if (isVoid) void leave()
  }, [isVoid])
}
