import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'
import { useInitializeAssetFundingSDKState } from '@veltra/funding/assetMethods'
import { loadAllDepositMethods } from '@veltra/funding/deposits/actions'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useGetInitialFundingRouteName } from '@veltra/funding/start/useGetInitialFundingRouteName'
import { loadAllWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { getScreens } from '@veltra/navigation/holders'
import { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { AvailableSpotBalanceSelector } from '@veltra/portfolio/balances/selectors'

const LOADS = {
  [FundingMode.Deposit]: loadAllDepositMethods,
  [FundingMode.Withdraw]: loadAllWithdrawalMethods,
}

/** Then the screens go on with what is known, and say themselves what they lack. */
const LONGEST_WAIT = 10_000

/** Loads the methods of all assets where they are missing, and says whether they have come. */
const useAreMethodsSettled = (type: FundingMode) => {
  const dispatch = useDispatch()
  const load = LOADS[type]
  const { running, isDone, hasFailed } = useSelector((state: RootState) => getLoading(state, load))
  // An earlier load may have failed, which says nothing of this one.
  const [wait, setWait] = useState<'not asked' | 'asked' | 'over'>('not asked')
  useEffect(() => {
    dispatch(load())
    const timers = [setTimeout(setWait, 0, 'asked'), setTimeout(setWait, LONGEST_WAIT, 'over')]
    return () => timers.forEach(clearTimeout)
  }, [dispatch, load])
  return wait === 'over' || (wait === 'asked' && running === 0 && (isDone || hasFailed))
}

const NOT_HERE_YET = toCome('Some of the first screens of deposits and withdrawals', Routes.CurrencySearch)

interface FundingParams {
  /** One that is asked for by its name; it lies above the one with which all begins. */
  screen?: string
  type?: FundingMode
  assetId?: string
  isFiat?: boolean
}

/** The first screen and what it gets; nothing until the methods tell which one it is. */
export const useFundingStart = () => {
  const params: FundingParams = useParams<Routes.Funding>()
  const { screen, type = FundingMode.Deposit, assetId = '' } = params
  const areMethodsSettled = useAreMethodsSettled(type)
  const isFiatAsset = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })
  const balance = useParameterizedSelector(AvailableSpotBalanceSelector, { assetName: assetId }) ?? 0
  const route = useGetInitialFundingRouteName({ assetId, type, balance })
  const firstScreen = getScreens().has(route) ? route : NOT_HERE_YET

  const chooseAsset = useInitializeAssetFundingSDKState({ asset: assetId, mode: type })
  useEffectOnce(() => {
    if (assetId) chooseAsset()
  })

  // Whatever becomes known later, the user stays where they are.
  const [start, setStart] = useState<{ initialRouteName: Routes; initialParams: object }>()
  if (!start && (!assetId || areMethodsSettled)) {
    setStart({
      initialRouteName: screen ? Routes.CurrencySearch : firstScreen,
      initialParams: {
        ...(assetId && { assetId }),
        type,
        mode: type,
        isFiat: assetId ? isFiatAsset : params.isFiat,
      },
    })
  }
  return start
}
