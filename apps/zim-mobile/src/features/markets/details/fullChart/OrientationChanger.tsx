import { useEffect } from 'react'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
// oxlint-disable-next-line house/guarded-navigation -- the chart that it closes lies above its screen
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { watchDeviceOrientation, type DeviceOrientation } from '@veltra/platform/deviceOrientation'
import { isAndroid } from '@veltra/platform/os'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useMarketParams } from '../hooks/useMarketParams'
import { getProduct } from '../product'

const isLandscape = (orientation: DeviceOrientation) => orientation.startsWith('landscape')

/** Leads to the full-screen chart when the phone is turned on its side, and back when it is held upright again. */
export const OrientationChanger = () => {
  const { baseSymbol, quoteSymbol, instrument } = useMarketParams()

  const onTurn = useEffectEvent((orientation: DeviceOrientation) => {
    // Panels lie above the stack that holds the market.
    const route = getCurrentRoute()?.name
    if (route === Routes.AssetPairDetails && isLandscape(orientation)) {
      trackEvent('Market details - Full screen chart launched', {
        pair: baseSymbol + quoteSymbol,
        product: getProduct(!!instrument),
      })
      navigationService.navigate(Routes.AssetPairFullChart, { baseSymbol, quoteSymbol, instrument })
    }
    if (route === Routes.AssetPairFullChart && !isLandscape(orientation)) navigationService.goBack()
  })

  useEffect(
    () =>
      // Android's own rotation lock says whether a turn means anything.
      isAndroid
        ? undefined
        : watchDeviceOrientation((now, before) => {
            if (before && isLandscape(now) !== isLandscape(before)) onTurn(now)
          }),
    [],
  )
  return null
}
