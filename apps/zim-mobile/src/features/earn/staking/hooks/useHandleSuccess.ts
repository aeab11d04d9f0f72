import type { StakingFlowType } from '@veltra/earn/routes'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'

/** Gives what leaves a confirmation for the success screen. */
export const useHandleSuccess = (type: StakingFlowType) => {
  const { resetTo } = useNavigation()
  const { strategyId, amount } = useParams<Routes.StakingConfirmation | Routes.UnstakingConfirmation>()
  return () => resetTo(Routes.StakingSuccess, { strategyId, amount, type })
}
