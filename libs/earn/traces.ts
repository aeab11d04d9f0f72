import type { ListedMoney, SentMoney } from '@veltra/api/moneyNotes'
import type { listAllocations } from '@veltra/api/operations/earnings'
import type { getLedgersInfo } from '@veltra/api/operations/ledgers'
import type { LedgerRecord } from '@veltra/api/operations/tradingRecords'
import { NumberValue } from '@veltra/framework/NumberValue'

interface TraceClient {
  getLedgersInfo: typeof getLedgersInfo
  listAllocations: typeof listAllocations
}

const isOfEarning = ({ type, subtype = '' }: LedgerRecord) =>
  ['earn', 'staking'].includes(type) || subtype.includes('staking')

/** What has left the spot balance for a strategy is below zero, and what has come back above. Rewards come by themselves. */
const listBooked = async (client: TraceClient, { asset, amount }: SentMoney, sign: 1 | -1) => {
  const { data } = await client.getLedgersInfo({ query: { asset: [asset] } })
  return data.result
    .filter(entry => isOfEarning(entry) && entry.subtype !== 'reward' && Number(entry.amount) * sign > 0)
    .map((entry): ListedMoney => ({
      id: entry.ref_id,
      amount: entry.amount,
      isSame: new NumberValue(amount).multiply(sign).eq(entry.amount),
    }))
}

/** Nothing is booked of what is still on its way back. The ledger names no term, so those of all terms count here, too. */
const listReturning = async (client: TraceClient, { asset, amount }: SentMoney) => {
  const { data } = await client.listAllocations()
  return data.result.items
    .filter(({ native_asset }) => native_asset === asset)
    .flatMap(({ strategy_id, amount_allocated }) =>
      (amount_allocated.unbonding?.allocations ?? []).map(({ native, expires }): ListedMoney => ({
        id: [strategy_id, expires, native].join(' '),
        amount: native,
        isSame: new NumberValue(amount).eq(native),
      })),
    )
}

export const listStaked = (client: TraceClient) => (sent: SentMoney) => listBooked(client, sent, -1)

export const listUnstaked = (client: TraceClient) => async (sent: SentMoney) =>
  (await Promise.all([listBooked(client, sent, 1), listReturning(client, sent)])).flat()
