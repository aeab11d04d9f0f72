import { useStore } from 'react-redux'
import { didSeeWhatIsStakingSelector } from '@veltra/app-shared/appState/selectors'
import type { StakingFlowParams } from '@veltra/earn/routes'
import { getStakingFlowInitialRouteName } from '@veltra/earn/stakingFlow'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { cryptoBalancesWithHistorySelector } from '@veltra/portfolio/balances/selectors'

/** Who has no crypto yet, and has not seen what staking is, is told first. */
const needsIntroduction = (state: RootState) =>
  !didSeeWhatIsStakingSelector(state) &&
  Object.keys(cryptoBalancesWithHistorySelector(state) ?? {}).length === 0

/** Gives the screen on which the flow opens. */
export const useGetInitialRouteName = () => {
  const { getState } = useStore<RootState>()
  return (params: StakingFlowParams) => {
    const state = getState()
    if (params.initialRouteName) return params.initialRouteName
    if (params.strategyId && params.type === 'unstaking') return Routes.UnstakingInputAmount
    return needsIntroduction(state) ? Routes.WhatIsStaking : getStakingFlowInitialRouteName(state, params)
  }
}
