import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { hasStakingAUWarningSelector } from '@veltra/user-account/selectors'
import type { StakingFlowParams } from './routes'
import { allocatableEarnStrategiesForAssetSelector, earnStrategyByIdSelector } from './strategies'
import { isStrategyBonded } from './terms'

interface FlowStart extends StakingFlowParams {
  /** For who has just accepted the Australian notice, which the account may not know yet. */
  hasStakingAUWarning?: boolean
}

/** The screen on which the staking proper begins: the first of what is still to be accepted or chosen. */
export const getStakingFlowInitialRouteName = (state: RootState, start: FlowStart = {}) => {
  const { type, assetId, strategyId, hasMultipleTerms } = start
  const { hasStakingAUWarning = hasStakingAUWarningSelector(state) } = start
  if (type === 'staking' && hasStakingAUWarning) return Routes.StakingAUWarning
  if (type === 'staking' && hasMultipleTerms && assetId) return Routes.StakingSelectTerm
  const strategy = strategyId ? earnStrategyByIdSelector(state, { strategyId }) : undefined
  if (!strategy) return Routes.StakingSelectCurrency
  return isStrategyBonded(strategy) ? Routes.StakingBondedWarning : Routes.StakingInputAmount
}

/** What the flow has to know to begin with an asset. Where there are several terms the user chooses one. */
export const getStakingParams = (state: RootState, assetId: string) => {
  const [first, ...others] = allocatableEarnStrategiesForAssetSelector(state, { assetName: assetId })
  const hasMultipleTerms = others.length > 0
  return {
    type: 'staking',
    assetId,
    hasMultipleTerms,
    strategyId: hasMultipleTerms ? undefined : first?.id,
  } as const satisfies StakingFlowParams
}
