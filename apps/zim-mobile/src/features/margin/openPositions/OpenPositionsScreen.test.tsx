import { act, screen } from '@testing-library/react'
import { afterEach, expect, it } from 'vitest'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { futuresPositionService } from '@veltra/futures/positions/service'
import { setFuturesError, setFuturesSignedIn, storeFuturesInstruments } from '@veltra/futures/slice/actions'
import {
  fetchBundledPositions,
  positionsSetError,
  storeBundledPositions,
} from '@veltra/margin/positions/actions'
import { renderScreen } from '../../../testing'
import { OpenPositionsScreen } from './screens/OpenPositionsScreen'

afterEach(() => futuresPositionService.clear())

const NOTHING = 'No open positions'
const FAILURE = { message: 'down' } as never

it('says that no position is open only once the margin account and the futures venue have told it', async () => {
  const { store } = renderScreen(
    OpenPositionsScreen,
    setCsrfAuth('held'),
    setAuthenticated(true),
    setFeatureFlags({
      futuresEnabled: true,
      futuresTradingEnabled: true,
      futuresTradingCountryRestrictions: [],
    }),
    storeFuturesInstruments([]),
    setFuturesSignedIn(true),
  )
  const tell = (action: Action) => act(async () => void store.dispatch(action))
  await tell(positionsSetError(fetchBundledPositions.type, FAILURE))
  await screen.findByText(/couldn’t load your margin positions/)
  await tell(storeBundledPositions({}))
  expect(screen.queryByText(NOTHING)).toBeNull()

  await act(async () => {
    futuresPositionService.areKnown = true
    futuresPositionService.positionsSubject$.next({})
  })
  await screen.findByText(NOTHING)
  await tell(setFuturesError('futuresSignIn', FAILURE))
  await screen.findByText('Not up to date: Futures')
})
