import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { areFuturesKnownRestrictedSelector } from '@veltra/market-data/futures'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useMarketParams } from './useMarketParams'

/** Leaves a future as soon as the user may not see futures. */
export const useLeaveRestricted = () => {
  const { goBack } = useNavigation()
  const isRestricted = useSelector(areFuturesKnownRestrictedSelector) && !!useMarketParams().instrument
  const leave = useEffectEvent(goBack)
  useEffect(() => {
    if (isRestricted) leave()
  }, [isRestricted])
}
