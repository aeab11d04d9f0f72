import { act, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import type { WithdrawalStatus } from '@veltra/api/operations/fundingRecords'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setWithdrawalMethods, setWithdrawalStatuses } from '@veltra/funding/withdrawals/actions'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../testing'
import { WithdrawalSuccess } from './WithdrawalSuccess'

const METHOD = { name: 'Bitcoin Lightning', asset: 'XBT' }
const address = { id: 'Invoice', asset: 'XBT', method: METHOD.name, info: { address: 'lnbc1' } }

it('says that a mail waits for an answer, and that the payment was sent only after it', () => {
  const tell = (status: string) => {
    const other = { reference_id: 'other', asset: 'XBT', status: 'Success' }
    return setWithdrawalStatuses([other, { ...other, reference_id: 'own', status }] as WithdrawalStatus[])
  }
  const { store } = renderScreen(
    {
      screen: WithdrawalSuccess,
      name: Routes.WithdrawalSuccess,
      params: { assetId: 'XBT', amount: '0.1', address, referenceId: 'own' },
    },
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
})
