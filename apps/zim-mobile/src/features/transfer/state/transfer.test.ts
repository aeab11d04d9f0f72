import { expect, it, vi } from 'vitest'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { moneyLost } from '@veltra/api/lostMoney'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import { syncStorageService } from '@veltra/framework/storage'
import { INSUFFICIENT_FUNDS_ERROR } from '@veltra/futures/api/FuturesApiService'
import { transferSent } from '@veltra/portfolio/balances/actions'
import { createClock, runEffect } from '../../../testing'
import { readReason } from './readReason'
import { transferFunds, type Wallet } from './transfer'
import { createTransferEffect } from './transfer.effects'

const LEDGER = [{ ref_id: 'old', amount: '5' }]

const setUp = () => {
  syncStorageService.clearAll()
  const clock = createClock()
  const client = {
    walletTransfer: vi.fn(async () => ({ data: { result: { reference_id: 'T' } } })),
    getLedgersInfo: vi.fn(async () => ({ data: { result: LEDGER } })),
    futures: {
      transferNotify: vi.fn(async (): Promise<unknown> => ({})),
      transferToSpot: vi.fn(async () => ({})),
    },
  }
  const ends: MoneyEnd[] = []
  const { send, answers } = runEffect(createTransferEffect(client as never, clock), {
    loading: {},
    ledger: {},
    api: { cryptoBalances: { XDG: { asset: 'XDG', balance: '7' } } },
  })
  const move = async (to: Wallet) => {
    const from = to === 'spot' ? 'futures' : 'spot'
    send(transferFunds({ asset: 'XDG', amount: '5', from, to }, end => void ends.push(end)))
    await clock.pass()
  }
  return { client, clock, move, ends, answers }
}

it('moves money to futures through the exchange, whatever becomes of the notice to the venue', async () => {
  const { client, move, ends, answers } = setUp()
  client.futures.transferNotify.mockRejectedValue(new Error('down'))
  await move('futures')
  expect(client.futures.transferNotify).toHaveBeenCalledWith('DOGE', '5')
  expect(client.walletTransfer).toHaveBeenCalledWith(
    expect.objectContaining({ payload: { asset: 'XDG', amount: '5', from: 'spot', to: 'futures' } }),
  )
  expect(ends).toMatchObject([{ name: 'accepted' }])
  const record = expect.objectContaining({ ref_id: 'T', asset: 'XDG', amount: '-5' })
  expect(answers).toContainEqual(transferSent({ record, balanceBefore: 7 }))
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
  const { client, move, ends } = setUp()
  client.walletTransfer.mockRejectedValue(new TypeError('offline'))
  await move('futures')
  expect(ends).toMatchObject([{ name: 'unknown' }])
})

it.each([
  ['spot', '5'],
  ['futures', '-5'],
] as const)('finds a lost transfer to %s in the history by its amount', async (to, amount) => {
  const { client, clock, move, answers } = setUp()
  client.walletTransfer.mockRejectedValue(new TypeError('offline'))
  client.futures.transferToSpot.mockRejectedValue(new TypeError('offline'))
  await move(to)
  const result = [{ ref_id: `new ${to}`, amount }, { ref_id: 'other', amount: '4' }, ...LEDGER]
  client.getLedgersInfo.mockResolvedValue({ data: { result } })
  await clock.pass(2000)
  await clock.pass(2000)
  expect(answers).toContainEqual(
    moneyLost(expect.any(String) as never, expect.objectContaining({ kind: 'transfer', asset: 'XDG' }), {
      name: 'found',
      found: { id: `new ${to}`, amount, isSame: true },
    }),
  )
})
