import { act, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { openFuturesClosingForm } from '@veltra/futures/orderForm/actions'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { showTradeTicketSelector } from '@veltra/market-data/assetPairDetails/fields'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { openSideForm, storeAssetPairId } from '@veltra/order-form/draft/actions'
import { MARKETS } from '@veltra/orders/testing'
import { setAccountProfile } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { OrderFormContainer } from './OrderFormContainer'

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
