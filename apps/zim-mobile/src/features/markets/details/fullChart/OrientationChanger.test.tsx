import { act } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { createStack } from '@veltra/navigation/createStack'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import type { watchDeviceOrientation, DeviceOrientation } from '@veltra/platform/deviceOrientation'
import { renderScreen } from '../../../../testing'
import { OrientationChanger } from './OrientationChanger'

let listener: Parameters<typeof watchDeviceOrientation>[0]
vi.mock('@veltra/platform/deviceOrientation', () => ({
  watchDeviceOrientation: (listen: typeof listener) => {
    listener = listen
    return () => undefined
  },
}))
vi.mock('@veltra/app-shared/tracking/trackEvent')

/** The screens of the market lie in a stack of their own, below what opens above the app. */
const Market = createStack(Routes.Root, [
  [Routes.AssetPairDetails, OrientationChanger],
  [Routes.AssetPairFullChart, () => null],
])

const turn = (now: DeviceOrientation, before?: DeviceOrientation) => {
  act(() => listener(now, before))
  return getCurrentRoute()
}

it('opens the full chart of a market that is turned on its side, and closes it upright', () => {
  const params = { baseSymbol: 'XBT', quoteSymbol: 'USD', instrument: 'PF_XBTUSD' }
  renderScreen({
    screen: () => <Market initialRouteName={Routes.AssetPairDetails} initialParams={params} />,
    name: Routes.Root,
  })
  expect(turn('landscapeLeft')?.name).toBe(Routes.AssetPairDetails)
  expect(turn('landscapeLeft', 'portrait')).toMatchObject({ name: Routes.AssetPairFullChart, params })
  expect(trackEvent).toHaveBeenCalledExactlyOnceWith('Market details - Full screen chart launched', {
    pair: 'XBTUSD',
    product: 'futures',
  })
  expect(turn('landscapeRight', 'landscapeLeft')?.name).toBe(Routes.AssetPairFullChart)
  expect(turn('portrait', 'landscapeRight')?.name).toBe(Routes.AssetPairDetails)

  act(() => navigationService.navigate(Routes.MarketsSearch))
  expect(turn('landscapeLeft', 'portrait')?.name).toBe(Routes.MarketsSearch)
})
