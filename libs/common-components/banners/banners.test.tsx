/*
 * Renders single banners and the whole stack against a store in which all is well except for what
 * a case changes. The app's state is mocked so that a test can send the app to the background by
 * hand. Results are read from each render's own container, because several renders can stand in
 * the document at once.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import type { ReactElement } from 'react'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { storeAssetPairsInfo } from '@veltra/api/apiSlice/actions/assetPairs'
import { connectionStatusChanged, setFeatureFlags } from '@veltra/app-shared/appShared'
import { setSystemStatus, setWebSocketV2FrontendError } from '@veltra/app-shared/appState/actions'
import { syncStorageService } from '@veltra/framework/storage'
import type { FuturesStatus } from '@veltra/market-data/futuresHealth'
import { setFuturesStatus } from '@veltra/futures/slice/actions'
import { renderScreen } from '@veltra/testing/renderScreen'
import { BelgiumRegulatoryBanner } from './BelgiumRegulatoryBanner'
import { PairStatusBanner } from './PairStatusBanner'
import { ConnectionStatusBanner, SystemStatusBanner, WebSocketProblemsBanner } from './statusBanners'
import { TopBannerStack, type TopBannersProps } from './TopBannerStack'
import { UKRegulatoryBanner } from './UKRegulatoryBanner'

/**
 * `vi.mock` is moved above the imports, so what its factory uses has to be made by `vi.hoisted` to
 * exist in time.
 */
const appState = vi.hoisted(() => ({ listeners: new Set<(state: string) => void>() }))
vi.mock('@veltra/platform/appState', async load => ({
  ...(await load<object>()),
  appState$: {
    // Mirrors the part of a subscription that the banner uses, so that unmounting takes its
    // listener out of the set.
    subscribe: (listener: (state: string) => void) => {
      appState.listeners.add(listener)
      return { unsubscribe: () => appState.listeners.delete(listener) }
    },
  },
}))

/**
 * All turned on in each render, so that a missing banner is due to the state under test and not to
 * its flag.
 */
const FLAGS = [
  'enableWebSocketProblemsBanner',
  'isBelgiumRegulatoryBannerVisible',
  'isUKRegulatoryBannerVisible',
  'deltaRegulatoryDisclaimer',
]

/**
 * The casts widen the types, so that a case can pass null or another text through `change`.
 */
const ALL_WELL = {
  connectionStatus: 'CONNECTED',
  systemStatus: 'online' as string | null,
  websocketV2FrontendError: null as string | null,
  trade: 'operational',
  pairStatus: 'online',
}

/**
 * `name` becomes the route's name, under which a closed banner is remembered.
 */
const show = (banner: ReactElement, change: Partial<typeof ALL_WELL> = {}, name = 'Markets') => {
  const { connectionStatus, systemStatus, websocketV2FrontendError, trade, pairStatus } = {
    ...ALL_WELL,
    ...change,
  }
  // The route asks for XBT while the stored pair is called BTC/USD, so the lookup has to bridge
  // the two names. A null system status sends no action, which leaves the store as it is before
  // the status is known.
  return renderScreen(
    { screen: () => banner, name, params: { baseSymbol: 'XBT', quoteSymbol: 'USD' } },
    setFeatureFlags(Object.fromEntries(FLAGS.map(flag => [flag, true]))),
    connectionStatusChanged(connectionStatus),
    ...(systemStatus ? [setSystemStatus(systemStatus)] : []),
    setWebSocketV2FrontendError(websocketV2FrontendError),
    setFuturesStatus({ trade } as FuturesStatus),
    storeAssetPairsInfo({ 'BTC/USD': { assetPair: 'BTC/USD', hasIndex: true, status: pairStatus } }),
  ).container
}

// Closed routes and the Belgian flag are kept in storage and would otherwise carry over into the
// next test.
beforeEach(() => syncStorageService.clearAll())

describe('the stack', () => {
  it('shows what applies in its own order, whatever order the screen asks in', () => {
    // Out of order on purpose, with an undefined that the type allows. `toString` is a name that
    // every plain object inherits, so a bare lookup in the table would find a function there.
    const extraBanners = ['uk-regulatory', 'belgium-regulatory', undefined, 'futures-status', 'toString']
    const { textContent } = show(
      <TopBannerStack extraBanners={extraBanners as TopBannersProps['extraBanners']} />,
      { connectionStatus: 'OFFLINE', systemStatus: 'maintenance', trade: 'offline' },
    )
    // One piece of text for each expected banner, listed from top to bottom.
    const places = ['offline', 'maintenance', 'Futures', 'Virtual currencies', 'Don’t invest'].map(text =>
      textContent.indexOf(text),
    )
    // Rising positions mean the right order. The comparer is needed because a plain sort compares
    // numbers as text and puts 100 before 20.
    expect(places).toEqual([...places].sort((a, b) => a - b))
    // A missing first text gives -1, which would still pass as sorted.
    expect(places).not.toContain(-1)
  })

  it('takes no room while all is well', () => {
    expect(show(<TopBannerStack extraBanners={['futures-status', 'pair-status']} />).textContent).toBe('')
  })
})

describe('the notices of states', () => {
  it('tell an offline device from trouble with the feed', () => {
    // The same error is kept in both halves, so only the connection decides which of the two
    // banners speaks.
    const trouble = { websocketV2FrontendError: 'Timed out' }
    expect(show(<WebSocketProblemsBanner />, trouble).textContent).toContain('delayed')
    expect(show(<ConnectionStatusBanner />, trouble).textContent).toBe('')
    const offline = { ...trouble, connectionStatus: 'OFFLINE' }
    expect(show(<WebSocketProblemsBanner />, offline).textContent).toBe('')
    expect(show(<ConnectionStatusBanner />, offline).textContent).toContain('offline')
  })

  it('have words for a state that the app does not know', () => {
    // A made-up status, for which there is no text of its own.
    expect(show(<SystemStatusBanner />, { systemStatus: 'warming_up' }).textContent).toContain('not fully')
  })

  it.each([
    ['post_only', null, 'BTC/USD is post only.'],
    ['post_only', 'online', 'BTC/USD is post only.'],
    ['post_only', 'maintenance', ''],
    ['delisted', 'online', ''],
  ])('tell of a pair that is %s while the exchange is %s: "%s"', (pairStatus, systemStatus, text) => {
    const { textContent } = show(<PairStatusBanner />, { pairStatus, systemStatus })
    // Compares only the start, since more text may follow. For an empty expectation the length 0
    // becomes undefined and the whole content is compared; a slice of no characters would equal an
    // empty string whatever the banner showed.
    expect(textContent.slice(0, text.length || undefined)).toBe(text)
  })
})

describe('what stays closed', () => {
  it('is one screen for good, and no other', () => {
    const banner = <UKRegulatoryBanner dismissable />
    show(banner)
    // The link has a role of its own, which leaves the closing control as the only button.
    fireEvent.click(screen.getByRole('button'))
    // The mounted banner goes by its state, the next line's new mount goes by storage, and the
    // last one shows that another route is untouched.
    expect(screen.queryByRole('button')).toBeNull()
    expect(show(banner).textContent).toBe('')
    expect(show(banner, {}, 'Trades').textContent).toContain('Don’t invest')
  })

  it('survives a stored list that is broken', () => {
    // An opening brace alone isn't valid JSON. The banner has to show as if nothing had been
    // closed, rather than throw.
    syncStorageService.set('shouldHideUKRegulatoryBannerAtRoutes', '{')
    expect(show(<UKRegulatoryBanner dismissable />).textContent).toContain('Don’t invest')
  })

  it('moves the Belgian notice below the lists once the user has left the app', () => {
    // Both copies stay mounted together, as on a screen that has the two places.
    const top = show(<BelgiumRegulatoryBanner />)
    const bottom = show(<BelgiumRegulatoryBanner bannerLocation="bottom" />)
    expect([top.textContent !== '', bottom.textContent !== '']).toEqual([true, false])
    // Reaches both copies' listeners; `act` applies their state changes before the next check.
    act(() => appState.listeners.forEach(listener => listener('background')))
    expect([top.textContent !== '', bottom.textContent !== '']).toEqual([false, true])
    // A new mount has heard no event, so this passes only if the flag was stored.
    expect(show(<BelgiumRegulatoryBanner />).textContent).toBe('')
  })
})
