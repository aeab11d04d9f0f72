import { useIsFocused } from '@react-navigation/native'
import { capitalize } from 'es-toolkit/string'
import { useEffect } from 'react'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { earnAllocateStrategy, earnDeallocateStrategy } from '@veltra/earn/actions'
import { EARN_OUTCOME_UNKNOWN } from '@veltra/earn/effects'
import type { StakingFlowType } from '@veltra/earn/routes'
import { earnErrorForActionType } from '@veltra/earn/strategies'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveFlow } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

const REQUESTS: readonly string[] = [earnAllocateStrategy.type, earnDeallocateStrategy.type]

interface Options {
  type: StakingFlowType
  strategyId: string
  /** The screen has asked for something, so that what goes wrong is its own. */
  isAwaited: boolean
}

/** Leaves for the error screen when the action has failed, and the flow when a search tells later what became of it. */
export const useHandleErrors = (actionType: string, { type, strategyId, isAwaited }: Options) => {
  const { resetTo } = useNavigation()
  const leaveFlow = useLeaveFlow()
  const error = useParameterizedSelector(earnErrorForActionType, actionType)
  const isDue = useIsFocused() && isAwaited && !!error

  const showError = useEffectEvent(() => {
    if (error === EARN_OUTCOME_UNKNOWN) return leaveFlow()
    trackEvent(`Navigate To ${capitalize(type)} Error Screen`, { error, strategyId })
    // What can't be followed has been accepted all the same.
    const isRefused = REQUESTS.includes(actionType)
    const reason = typeof error === 'string' ? undefined : error?.code
    resetTo(Routes.StakingError, { type, strategyId, isRefused, reason })
  })
  useEffect(() => {
    if (isDue) showError()
  }, [isDue])
}
