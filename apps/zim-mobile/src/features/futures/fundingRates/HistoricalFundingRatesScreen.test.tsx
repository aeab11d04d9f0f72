import { act, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { setFuturesHistoricalFundingRates } from '@veltra/futures/slice/actions'
import { renderScreen } from '../../../testing'
import { HistoricalFundingRatesScreen } from './screens/HistoricalFundingRatesScreen'

it('says that a market has no past funding rates, and offers no months then', async () => {
  const params = { instrument: 'PF_XBTUSD' }
  const { store } = renderScreen({ screen: HistoricalFundingRatesScreen, params })
  await screen.findByText('Past funding rates')
  expect(screen.queryByText(/has no past/)).toBeNull()
  act(() => void store.dispatch(setFuturesHistoricalFundingRates('PF_XBTUSD', [])))
  await screen.findByText('This market has no past funding rates.')
  expect(screen.getAllByRole('button')).toHaveLength(1)
})
