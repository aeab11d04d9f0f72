import { act, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { showTradeTicketSelector } from '@veltra/market-data/assetPairDetails/fields'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { setAccountProfile } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { OrderFormContainer } from './OrderFormContainer'

it('tells a new British user how long they have to wait, whoever asks for the ticket', async () => {
  const { store } = renderScreen(
    OrderFormContainer,
    setFeatureFlags({ ukFinPromFlowsEnabled: true }),
    setAccountProfile({ country: 'GB', created_time: Math.floor(Date.now() / 1000) - 60 }),
  )
  act(() => void store.dispatch(setShowTradeTicket(true)))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe('OnboardingKycInfoPanel'))
  expect(showTradeTicketSelector(store.getState())).toBe(false)
})
