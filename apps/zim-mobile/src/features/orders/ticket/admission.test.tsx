import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import {
  openFuturesClosingForm,
  setFuturesOrderFormActiveInstrument,
  setFuturesOrderFormPrefilled,
} from '@veltra/futures/orderForm/actions'
import { storeFuturesInstruments } from '@veltra/futures/slice/actions'
import { createFuturesSymbol } from '@veltra/futures/symbols/createFuturesSymbol'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { showTradeTicketSelector } from '@veltra/market-data/assetPairDetails/fields'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { openSideForm, setReduceOnly, storeAssetPairId } from '@veltra/order-form/draft/actions'
import { MARKETS } from '@veltra/orders/testing'
import { setAccountProfile } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { BuySellButton as FuturesBuySellButton } from '../futures/components/BuySellButton'
import { OrderFormContainer } from './OrderFormContainer'
import { BuySellButton } from './submit/BuySellButton'
import { FILLED_TICKET } from './testing'

const NEW_IN_BRITAIN = [
  setFeatureFlags({ ukFinPromFlowsEnabled: true }),
  setAccountProfile({ country: 'GB', created_time: Math.floor(Date.now() / 1000) - 60 }),
]

it('tells a new British user how long they have to wait, whoever asks for the ticket', async () => {
  const { store } = renderScreen(OrderFormContainer, ...NEW_IN_BRITAIN)
  act(() => void store.dispatch(setShowTradeTicket(true)))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe('OnboardingKycInfoPanel'))
  expect(showTradeTicketSelector(store.getState())).toBe(false)
})

it.each([
  ['on margin', undefined, openSideForm('XBTUSD', 'closing')],
  ['of a future', 'PF_XBTUSD', openFuturesClosingForm('PF_XBTUSD')],
])('lets who has to wait end a position %s', (_kind, instrument, openClosingForm) => {
  const { store } = renderScreen(
    { screen: OrderFormContainer, params: { baseSymbol: 'XBT', quoteSymbol: 'USD', instrument } },
    ...MARKETS,
    ...NEW_IN_BRITAIN,
    storeAssetPairId('XBTUSD'),
    openClosingForm,
  )
  act(() => void store.dispatch(setShowTradeTicket(true)))
  expect(showTradeTicketSelector(store.getState())).toBe(true)
})

const INSTRUMENT = 'PF_XBTUSD'
const fillFuturesTicket = (reduceOnly: boolean) => [
  storeFuturesInstruments([createFuturesSymbol({ symbol: INSTRUMENT })!]),
  setFuturesOrderFormActiveInstrument(INSTRUMENT),
  setFuturesOrderFormPrefilled(INSTRUMENT, { size: { value: '1' }, reduceOnly }),
]
const fillSpotTicket = (reduceOnly: boolean) => [...FILLED_TICKET, setReduceOnly('XBTUSD', reduceOnly)]

it.each([
  ['on a pair', BuySellButton, undefined, fillSpotTicket],
  ['on a future', FuturesBuySellButton, INSTRUMENT, fillFuturesTicket],
])(
  'takes no order %s of who has to wait, but one that reduces a position',
  async (_kind, Send, instrument, fill) => {
    const press = async (reduceOnly: boolean) => {
      const { unmount } = renderScreen(
        { screen: Send, params: { baseSymbol: 'XBT', quoteSymbol: 'USD', instrument } },
        ...fill(reduceOnly),
        ...NEW_IN_BRITAIN,
      )
      fireEvent.click(screen.getByRole('button'))
      await act(() => new Promise(resolve => setTimeout(resolve, 50)))
      const route = getCurrentRoute()?.name
      unmount()
      return route
    }
    expect(await press(false)).toBe('OnboardingKycInfoPanel')
    expect(await press(true)).not.toBe('OnboardingKycInfoPanel')
  },
)
