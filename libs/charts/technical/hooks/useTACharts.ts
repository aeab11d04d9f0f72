import { useEffect, type RefObject } from 'react'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { assetPairChatIndicatorsSelector } from '@veltra/market-data/assetPairDetails/selectors'
import type { OwnPageHandle } from '@veltra/platform/ownPage'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useMarket } from '../useMarket'

type Options = { isLoaded: boolean; webViewRef: RefObject<OwnPageHandle | null> }

/** Keeps the chosen studies on the chart. Gives what sends them once more. */
export const useTACharts = ({ isLoaded, webViewRef }: Options) => {
  const { assetPairId, instrument } = useMarket()
  const studies = useParameterizedSelector(assetPairChatIndicatorsSelector, { assetPairId, instrument })

  const pushStudies = () => {
    if (isLoaded) webViewRef.current?.call({ name: 'updateStudies', args: [studies] })
  }
  const sendStudies = useEffectEvent(pushStudies)
  useEffect(() => sendStudies(), [isLoaded, studies])
  return pushStudies
}
