import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { areFuturesKnownRestrictedSelector } from '@veltra/market-data/futures'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useMarketParams } from './useMarketParams'

/** Leaves a future as soon as the user may not see futures. */
export const useLeaveRestricted = () => {
  const { goBack } = useNavigation()
  const whenInFront = useWhenInFront()
  const { instrument } = useMarketParams()
  const isRestricted = useSelector(areFuturesKnownRestrictedSelector) && !!instrument
  const leave = useEffectEvent(async () => {
    if (await whenInFront()) goBack()
  })
  useEffect(() => {
    if (isRestricted) void leave()
  }, [isRestricted])
}
