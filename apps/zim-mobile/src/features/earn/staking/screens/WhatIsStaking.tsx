import { useEffect } from 'react'
import { useSelector, useStore } from 'react-redux'
import { tickersHasBeenInitialized } from '@veltra/api/apiSlice'
import { setDidSeeWhatIsStaking } from '@veltra/app-shared/appState/actions'
import { isAppReadySelector } from '@veltra/app-shared/appShared/selectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useConstCallback } from '@veltra/design/hooks'
import { getStakingFlowInitialRouteName, getStakingParams } from '@veltra/earn/stakingFlow'
import { isEarnListStrategiesLoadingFirstTimeSelector } from '@veltra/earn/strategies'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { hasNoBalancesSelector } from '@veltra/portfolio/balances/selectors'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import type { StakingAssets, StrategyAssetData } from '../assets/getStakingAssets'
import { createStakingSections } from '../assets/stakingSections'
import { useStakingAvailableAssets } from '../assets/useStakingAvailableAssets'
import { WhatIsStakingView } from '../components/WhatIsStakingView'

const isLoadingSelector = (state: RootState) =>
  isEarnListStrategiesLoadingFirstTimeSelector(state) ||
  !tickersHasBeenInitialized(state) ||
  hasNoBalancesSelector(state) === null ||
  !isAppReadySelector(state)

/** Who comes from an order for one asset is told of that alone. */
const findSingleAsset = (
  { other, staked, offChain }: StakingAssets,
  params: { strategyId?: string | null; amount?: string },
) =>
  'strategyId' in params && 'amount' in params
    ? [...other, ...staked, ...offChain].find(({ strategy }) => strategy.id === params.strategyId)
    : undefined

/** Explains what staking is, and leads on to it. */
export const WhatIsStaking = () => {
  const { getState, dispatch } = useStore<RootState>()
  const { navigate, replace, closeFlow } = useNavigation()
  const params = useParams<Routes.WhatIsStaking>()
  const assets = useStakingAvailableAssets(useBalancesConversionFunctions())
  const singleAsset = findSingleAsset(assets, params)

  useEffect(() => void dispatch(setDidSeeWhatIsStaking()), [dispatch])

  // Nobody who goes back from the flow wants to read it all again.
  const stakeAsset = useConstCallback(({ strategy }: StrategyAssetData) => {
    const start = getStakingParams(getState(), strategy.asset)
    replace(getStakingFlowInitialRouteName(getState(), start), start)
  })
  const offerAsset = useConstCallback(({ strategy }: StrategyAssetData) =>
    navigate(Routes.NotOwnedAssetPanel, { assetId: strategy.asset }),
  )
  const begin = () => {
    if (singleAsset) {
      trackEvent('Stake Asset Pressed', { asset: singleAsset.strategy.asset, from: 'learn more' })
    }
    replace(getStakingFlowInitialRouteName(getState(), params), params)
  }
  return (
    <WhatIsStakingView
      isLoading={useSelector(isLoadingSelector)}
      sections={singleAsset ? [] : createStakingSections(assets)()}
      singleAsset={singleAsset}
      onOwnedRowPress={stakeAsset}
      onNotOwnedRowPress={offerAsset}
      onClose={closeFlow}
      onGetStartedPress={begin}
    />
  )
}
