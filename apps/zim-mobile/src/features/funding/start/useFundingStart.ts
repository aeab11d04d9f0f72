import { useState } from 'react'
import { useSelector } from 'react-redux'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useInitializeAssetFundingSDKState } from '@veltra/funding/assetMethods'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useGetInitialFundingRouteName } from '@veltra/funding/start/useGetInitialFundingRouteName'
import { areAssetsKnownSelector, isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { freeSpotBalanceSelector } from '@veltra/portfolio/balances/selectors'
import { useMethodsLoad } from './useMethodsLoad'

interface FundingParams {
  /** One that is asked for by its name; it lies above the one with which all begins. */
  screen?: string
  type?: FundingMode
  assetId?: string
  isFiat?: boolean
}

/** The first screen and what it gets; no `start` until the methods tell which one it is. */
export const useFundingStart = () => {
  const params: FundingParams = useParams<Routes.Funding>()
  const { screen, type = FundingMode.Deposit, assetId = '' } = params
  const { status, reload } = useMethodsLoad(type)
  // Until then a currency would be taken for a coin.
  const areAssetsKnown = useSelector(areAssetsKnownSelector)
  const isFiatAsset = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })
  // Who may have some is asked how it is to go.
  const balance = useParameterizedSelector(freeSpotBalanceSelector, { assetName: assetId }) ?? Infinity
  const route = useGetInitialFundingRouteName({ assetId, type, balance })

  const chooseAsset = useInitializeAssetFundingSDKState({ asset: assetId, mode: type })
  useEffectOnce(() => {
    if (assetId) chooseAsset()
  })

  // Whatever becomes known later, the user stays where they are.
  const [start, setStart] = useState<{ initialRouteName: Routes; initialParams: object }>()
  const hasFailed = status === 'failed' && isFiatAsset
  if (!start && (!assetId || (areAssetsKnown && status !== 'loading' && !hasFailed))) {
    setStart({
      initialRouteName: screen ? Routes.CurrencySearch : route,
      initialParams: {
        ...(assetId && { assetId }),
        type,
        mode: type,
        isFiat: assetId ? isFiatAsset : params.isFiat,
      },
    })
  }
  return { start, hasFailed, reload }
}
