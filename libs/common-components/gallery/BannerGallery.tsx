/*
 * Shows each status and regulatory banner in the state that makes it appear. The banners take no
 * props but read the store, so each case pairs a banner with a change to the state, and a wrapper
 * gives it a private store with that change laid over the app's real state. A route context around
 * them all supplies the params of a trading pair.
 */
import { NavigationRouteContext } from '@react-navigation/native'
import { useState, type ComponentType } from 'react'
import { Provider, useStore } from 'react-redux'
import { legacy_createStore } from 'redux'
import { Specimens } from '@veltra/design/gallery/Specimens'
import type { RootState } from '@veltra/framework/state'
import { View } from 'react-native'
import { BelgiumRegulatoryBanner } from '../banners/BelgiumRegulatoryBanner'
import { DeltaPreRemediationBanner } from '../banners/DeltaPreRemediationBanner'
import { PairStatusBanner } from '../banners/PairStatusBanner'
import {
  ConnectionStatusBanner,
  FuturesStatusBanner,
  SystemStatusBanner,
  WebSocketProblemsBanner,
} from '../banners/statusBanners'
import { UKRegulatoryBanner } from '../banners/UKRegulatoryBanner'

/**
 * Some slices of the state, each with just the fields that a case needs.
 */
type Change = { [Slice in keyof RootState]?: Partial<RootState[Slice]> }

/**
 * Two names "a" and "b" give the flags { a: true, b: true }. They replace the whole set of flags,
 * so a case sees none but its own.
 */
const withFlags = (...names: string[]): Change => ({
  appShared: { featureFlags: Object.fromEntries(names.map(name => [name, true])) },
})
const withSystem = (systemStatus: string): Change => ({ app: { systemStatus } })
/**
 * Only trading varies; the other services count as operational, so that the banner has a single
 * cause.
 */
const withFutures = (trade: 'maintenance' | 'degraded' | 'offline'): Change => ({
  futures: { status: { auth: 'operational', chart: 'operational', tradeWebsocket: 'operational', trade } },
})
/**
 * Replaces the table of pairs as a whole: within a case this is the only pair there is.
 */
const withPair = (status: string): Change => ({
  api: { assetPairsInfo: { 'BTC/USD': { assetPair: 'BTC/USD', hasIndex: false, status } } },
})

/** When each banner shows. */
const CASES: [title: string, Banner: ComponentType, Change][] = [
  ['offline', ConnectionStatusBanner, { appShared: { connectionStatus: 'OFFLINE' } }],
  [
    'feed trouble',
    WebSocketProblemsBanner,
    { ...withFlags('enableWebSocketProblemsBanner'), app: { websocketV2FrontendError: 'Timed out' } },
  ],
  ['exchange in maintenance', SystemStatusBanner, withSystem('maintenance')],
  ['exchange restricted', SystemStatusBanner, withSystem('post_only')],
  ['exchange in an unknown state', SystemStatusBanner, withSystem('warming_up')],
  ['futures in maintenance', FuturesStatusBanner, withFutures('maintenance')],
  ['futures degraded', FuturesStatusBanner, withFutures('degraded')],
  ['futures offline', FuturesStatusBanner, withFutures('offline')],
  ['pair in maintenance', PairStatusBanner, withPair('maintenance')],
  ['pair restricted', PairStatusBanner, withPair('cancel_only')],
  ['Belgium', BelgiumRegulatoryBanner, withFlags('isBelgiumRegulatoryBannerVisible')],
  ['United Kingdom', UKRegulatoryBanner, withFlags('isUKRegulatoryBannerVisible')],
  ['more details needed soon', DeltaPreRemediationBanner, withFlags('deltaRegulatoryDisclaimer')],
]

/**
 * Lets a banner that asks for its route find one with these params, whatever screen the gallery
 * itself is on.
 */
const ROUTE = { key: 'gallery', name: 'Gallery', params: { baseSymbol: 'XBT', quoteSymbol: 'USD' } }

/**
 * Reads the store around it and provides another to its children. What they dispatch changes
 * neither of the two.
 */
const WithState = ({ change, children }: { change: Change; children: React.ReactNode }) => {
  const { getState } = useStore<RootState>()
  // The initialiser runs on the first render only. The copy is thus a snapshot: later changes of
  // the app's state don't reach the banner.
  const [store] = useState(() => {
    const state = getState()
    // Merges one level deep. For { app: { systemStatus: "maintenance" } } the other fields of app
    // stay as they are, but a nested object in the change replaces the old one entirely.
    const slices = Object.entries(change).map(([name, slice]) => [
      name,
      { ...(state[name as keyof RootState] as object), ...slice },
    ])
    // The reducer ignores its action and returns the same slices each time, which fixes the case
    // for good.
    return legacy_createStore(() => ({ ...state, ...Object.fromEntries(slices) }))
  })
  return <Provider store={store}>{children}</Provider>
}

export const BannerGallery = () => (
  <NavigationRouteContext value={ROUTE}>
    {CASES.map(([title, Banner, change]) => (
      <Specimens key={title} title={title}>
        <WithState change={change}>
          <View style={{ width: '100%' }}>
            <Banner />
          </View>
        </WithState>
      </Specimens>
    ))}
  </NavigationRouteContext>
)
