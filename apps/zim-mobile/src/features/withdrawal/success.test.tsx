import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { WithdrawalStatus } from '@veltra/api/operations/fundingRecords'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setWithdrawalMethods, setWithdrawalStatuses } from '@veltra/funding/withdrawals/actions'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setLedgerTypeFilter } from '@veltra/portfolio/ledger/actions'
import { ledgerEntriesHasFiltersSelector } from '@veltra/portfolio/ledger/selectors'
import { renderScreen } from '../../testing'
import { WithdrawalSuccess } from './WithdrawalSuccess'

const METHOD = { name: 'Bitcoin Lightning', asset: 'XBT' }
const address = { id: 'Invoice', asset: 'XBT', method: METHOD.name, info: { address: 'lnbc1' } }
const SUCCESS = {
  screen: WithdrawalSuccess,
  name: Routes.WithdrawalSuccess,
  params: { assetId: 'XBT', amount: '0.1', address, referenceId: 'own' },
}

it('says that a mail waits for an answer, that the payment was sent only after it, and that it came back', () => {
  const tell = (status: string) => {
    const other = { reference_id: 'other', asset: 'XBT', status: 'Success' }
    return setWithdrawalStatuses([other, { ...other, reference_id: 'own', status }] as WithdrawalStatus[])
  }
  const { store } = renderScreen(
    SUCCESS,
    setFeatureFlags({ withdrawalMethodBlacklist: { blacklist: [] } }),
    setWithdrawalMethods({ XBT: [METHOD] }),
    setWithdrawalStatuses([{ reference_id: 'other', asset: 'XBT', status: 'Success' } as WithdrawalStatus]),
  )
  // The list doesn't have it yet.
  expect(screen.queryByText('Payment sent')).toBeNull()
  act(() => void store.dispatch(tell('Initial')))
  expect(screen.getByText(/Confirm the withdrawal there/)).toBeTruthy()
  expect(screen.queryByText('Payment sent')).toBeNull()
  act(() => void store.dispatch(tell('Pending')))
  expect(screen.getByText('Payment sent')).toBeTruthy()
  act(() => void store.dispatch(tell('Failure')))
  expect(screen.getByText('Your withdrawal wasn’t sent')).toBeTruthy()
})

it('leads to a history that shows the withdrawal, whatever it was limited to before', () => {
  vi.spyOn(navigationService, 'popToTop').mockReturnValue()
  const { store } = renderScreen(SUCCESS, setLedgerTypeFilter('trade'))
  fireEvent.click(screen.getByRole('button', { name: /history/i }))
  expect(ledgerEntriesHasFiltersSelector(store.getState())).toBe(false)
})
