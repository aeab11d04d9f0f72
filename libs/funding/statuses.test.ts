/*
 * Runs the funding effects with mocked requests against a store and reads the statuses back
 * through their selectors. Replies are handled only as the clock passes, so each step dispatches
 * first, lets the clock pass and then compares.
 */
import { expect, it, vi } from 'vitest'
import { setAuthenticated } from '@veltra/authentication/authActions'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { loadDepositStatuses, loadWithdrawalStatuses } from './actions'
import { createFundingEffects } from './effects'
import { depositStatusesSelector, withdrawalStatusesSelector } from './statuses'

const transfer = (reference_id: string, amount: string) => ({ reference_id, amount })

it('keeps where the money of this session stands, also when a later load fails', async () => {
  // B has come to nothing with its amount of '0.000', and the first comparison expects it to be
  // left out.
  const listDepositStatus = vi.fn(async (_request: object) => ({
    data: { result: [transfer('A', '0.5'), transfer('B', '0.000')] },
  }))
  const getWithdrawalStatus = vi.fn(async () => ({ data: { result: [transfer('C', '2')] } }))
  const clock = createClock()
  const { store } = startStore(
    createFundingEffects({ listDepositStatus, getWithdrawalStatus } as never, clock),
  )
  const read = () => [depositStatusesSelector(store.getState()), withdrawalStatusesSelector(store.getState())]

  store.dispatch(loadDepositStatuses('XBT'))
  store.dispatch(loadWithdrawalStatuses())
  await clock.pass()
  expect(listDepositStatus).toHaveBeenCalledWith({ query: { asset: 'XBT', limit: 20 } })
  expect(read()).toEqual([[transfer('A', '0.5')], [transfer('C', '2')]])

  // A failed load must leave the earlier list in place instead of emptying it.
  listDepositStatus.mockRejectedValueOnce(new Error('offline'))
  store.dispatch(loadDepositStatuses())
  await clock.pass()
  expect(read()[0]).toEqual([transfer('A', '0.5')])

  // The user signs out while a load is under way. Both lists must end up undefined, so a reply
  // that comes late may not bring the old session's money back.
  store.dispatch(loadDepositStatuses())
  store.dispatch(setAuthenticated(false))
  await clock.pass()
  expect(read()).toEqual([undefined, undefined])
})
