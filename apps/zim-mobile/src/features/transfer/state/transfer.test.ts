import { expect, it, vi } from 'vitest'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import { INSUFFICIENT_FUNDS_ERROR } from '@veltra/futures/api/FuturesApiService'
import { createClock, runEffect } from '../../../testing'
import { readReason } from './readReason'
import { transferFunds, type Wallet } from './transfer'
import { createTransferEffect } from './transfer.effects'

const setUp = () => {
  const clock = createClock()
  const client = {
    walletTransfer: vi.fn(async () => ({})),
    futures: {
      transferNotify: vi.fn(async (): Promise<unknown> => ({})),
      transferToSpot: vi.fn(async () => ({})),
    },
  }
  const ends: MoneyEnd[] = []
  const { send } = runEffect(createTransferEffect(client as never, clock), { loading: {} })
  const move = async (to: Wallet) => {
    const from = to === 'spot' ? 'futures' : 'spot'
    send(transferFunds({ asset: 'XDG', amount: '5', from, to }, end => void ends.push(end)))
    await clock.pass()
  }
  return { client, clock, move, ends }
}

it('moves money to futures through the exchange, whatever becomes of the notice to the venue', async () => {
  const { client, move, ends } = setUp()
  client.futures.transferNotify.mockRejectedValue(new Error('down'))
  await move('futures')
  expect(client.futures.transferNotify).toHaveBeenCalledWith('DOGE', '5')
  expect(client.walletTransfer).toHaveBeenCalledWith(
    expect.objectContaining({ payload: { asset: 'XDG', amount: '5', from: 'spot', to: 'futures' } }),
  )
  expect(ends).toMatchObject([{ name: 'accepted' }])
})

it('takes money back through the venue alone', async () => {
  const { client, move } = setUp()
  await move('spot')
  expect(client.futures.transferToSpot).toHaveBeenCalledWith('DOGE', '5', expect.anything())
  expect(client.walletTransfer).not.toHaveBeenCalled()
})

const inRecord = JSON.stringify({
  errors: [{ errorClass: 'Funding', type: 'X', msg: INSUFFICIENT_FUNDS_ERROR }],
})

it.each([
  ['a bare text', new ApiError(INSUFFICIENT_FUNDS_ERROR, 400), INSUFFICIENT_FUNDS_ERROR],
  ['the record of the exchange', new ApiError(inRecord, 400), INSUFFICIENT_FUNDS_ERROR],
])('reads the reason of a refusal from %s', async (_form, error, message) => {
  const { client, move, ends } = setUp()
  client.futures.transferToSpot.mockRejectedValue(error)
  await move('spot')
  expect(ends).toEqual([{ name: 'refused', error }])
  expect(readReason(error)).toBe(message)
})

it('calls a transfer without an answer neither failed nor done', async () => {
  const { client, clock, move, ends } = setUp()
  client.walletTransfer.mockReturnValue(new Promise(() => undefined))
  await move('futures')
  await clock.pass(30_000)
  expect(ends).toMatchObject([{ name: 'unknown' }])
})
