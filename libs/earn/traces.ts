import type { ListedRequest, Trace } from '@veltra/api/lostMoney'
import type { listAllocations } from '@veltra/api/operations/earnings'
import type { getLedgersInfo } from '@veltra/api/operations/ledgers'
import type { LedgerRecord } from '@veltra/api/operations/tradingRecords'
import { NumberValue } from '@veltra/framework/NumberValue'

interface TraceClient {
  getLedgersInfo: typeof getLedgersInfo
  listAllocations: typeof listAllocations
}

interface Move {
  strategyId: string
  /** The exchange's code. */
  asset: string
  /** A decimal text. */
  amount: string
}

const isOfEarning = ({ type, subtype = '' }: LedgerRecord) =>
  ['earn', 'staking'].includes(type) || subtype.includes('staking')

/** What has left the spot balance for a strategy is below zero, and what has come back above. Rewards come by themselves. */
const listBooked = async (client: TraceClient, { asset, amount }: Move, sign: 1 | -1) => {
  const { data } = await client.getLedgersInfo({ query: { asset: [asset] } })
  return data.result
    .filter(entry => isOfEarning(entry) && entry.subtype !== 'reward' && Number(entry.amount) * sign > 0)
    .map((entry): ListedRequest => ({
      id: entry.ref_id,
      isSame: new NumberValue(amount).multiply(sign).eq(entry.amount),
    }))
}

/** Nothing is booked of what is still on its way back. */
const listReturning = async (client: TraceClient, { strategyId, amount }: Move) => {
  const { data } = await client.listAllocations()
  const allocation = data.result.items.find(it => it.strategy_id === strategyId)
  return (allocation?.amount_allocated.unbonding?.allocations ?? []).map(
    ({ native, expires }): ListedRequest => ({
      id: [strategyId, expires, native].join(' '),
      isSame: new NumberValue(amount).eq(native),
    }),
  )
}

export const traceStake = (client: TraceClient, move: Move): Trace => ({
  kind: 'stake',
  asset: move.asset,
  list: () => listBooked(client, move, -1),
})

export const traceUnstake = (client: TraceClient, move: Move): Trace => ({
  kind: 'unstake',
  asset: move.asset,
  list: async () => (await Promise.all([listBooked(client, move, 1), listReturning(client, move)])).flat(),
})
