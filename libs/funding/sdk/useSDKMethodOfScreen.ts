import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { FundingMode } from '../fundingMode'
import type { FundingChoice } from '../methods/types'
import { sdkPublicStore$ } from './stores'
import { setFundingSDKState } from './useFundingSDKStateSetter'
import { useFundingSelectedSDKMethod } from './useFundingSDKStore'

interface ScreenOfFunding {
  /** In either code. */
  assetId: string
  mode: FundingMode
}

/**
 * The chosen method, only while it is one of the asset and the direction that the screen names. There is one choice for the
 * whole app, and a link may open another deposit above this screen: when the user comes back, it is what it was.
 */
export const useSDKMethodOfScreen = ({ assetId, mode }: ScreenOfFunding) => {
  const asset = getCommonAssetName(assetId)
  const own = useRef<FundingChoice>({ asset, mode, network: undefined, method: undefined })
  useFocusEffect(
    useCallback(() => {
      const isOwn = (choice: FundingChoice) => choice.asset === asset && choice.mode === mode
      if (!isOwn(sdkPublicStore$.value)) setFundingSDKState(own.current)
      const subscription = sdkPublicStore$.subscribe(choice => {
        if (isOwn(choice)) own.current = choice
      })
      return () => subscription.unsubscribe()
    }, [asset, mode]),
  )
  const selected = useFundingSelectedSDKMethod()
  return selected?.asset === asset && selected.mode === mode ? selected : undefined
}
