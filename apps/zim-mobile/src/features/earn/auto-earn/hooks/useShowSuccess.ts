import { useEffect, useRef } from 'react'
import type { AutoEarnPromotionState } from '@veltra/earn/autoEarn'
import type { useAutoEarnMetadata } from '@veltra/earn/autoEarnQueries'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

type Sources = Pick<
  ReturnType<typeof useAutoEarnMetadata>,
  'isLoading' | 'isStakingAutoEarnActive' | 'isOptInRewardsAutoEarnActive'
>

/** Leads on once the exchange says that something earns now which did not before; its answer to the request says less. */
export const useShowSuccess = (flow: AutoEarnPromotionState, isWanted: boolean, sources: Sources) => {
  const { resetTo } = useNavigation()
  const whenInFront = useWhenInFront()
  const { isLoading, isStakingAutoEarnActive, isOptInRewardsAutoEarnActive } = sources
  const count = isLoading ? undefined : Number(isStakingAutoEarnActive) + Number(isOptInRewardsAutoEarnActive)
  const known = useRef(count)
  const showSuccess = useEffectEvent(async () => {
    if (await whenInFront()) resetTo(Routes.AutoEarnSuccess, { flow })
  })

  useEffect(() => {
    const before = known.current
    known.current = count
    if (isWanted && before !== undefined && count !== undefined && count > before) void showSuccess()
  }, [count, isWanted])
}
