import { renderHook, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { listDepositStatus } from '@veltra/api/operations/deposits'
import { getWithdrawalStatus } from '@veltra/api/operations/withdrawals'
import { setAuthenticated } from '@veltra/authentication/auth'
import { setUpApp } from '@veltra/testing/renderScreen'
import { FundingMode } from '../fundingMode'
import { useFundingSDKTransactionStatus } from './useFundingSDKTransactionStatus'

vi.mock('@veltra/api/operations/deposits', { spy: true })
vi.mock('@veltra/api/operations/withdrawals', { spy: true })

const answer = (result: unknown) => ({ data: { result } }) as never
const ID = 'a'.repeat(29)
const follow = (txId: string, mode: FundingMode) => {
  const { wrapper } = setUpApp(setAuthenticated(true))
  return renderHook(() => useFundingSDKTransactionStatus({ txId, mode, enabled: true }), { wrapper }).result
}

it('asks for a deposit by its id, and for nothing that is no transaction', async () => {
  vi.mocked(listDepositStatus).mockResolvedValue(answer([]))
  expect(follow(ID.slice(1), FundingMode.Deposit).current.isEnabled).toBe(false)
  expect(listDepositStatus).not.toHaveBeenCalled()
  const result = follow(ID, FundingMode.Deposit)
  await waitFor(() => expect(result.current.data).toEqual([]))
  expect(vi.mocked(listDepositStatus).mock.calls[0]?.[0]).toMatchObject({ query: { tx_ids: [ID] } })
})

it('picks the one withdrawal out of all', async () => {
  const own = {
    asset: 'XBT',
    amount: '1',
    fee: '0',
    method: 'Bitcoin',
    status: 'Success',
    transaction_id: ID,
  }
  vi.mocked(getWithdrawalStatus).mockResolvedValue(answer([{ ...own, transaction_id: 'other' }, own]))
  const result = follow(ID, FundingMode.Withdraw)
  await waitFor(() => expect(result.current.data).toMatchObject([{ transactionId: ID, status: 'Success' }]))
})
