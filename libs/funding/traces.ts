import type { ListedRequest, Trace } from '@veltra/api/lostMoney'
import type { listDepositStatus } from '@veltra/api/operations/deposits'
import type { DepositStatus, WithdrawalStatus } from '@veltra/api/operations/fundingRecords'
import type { getWithdrawalStatus } from '@veltra/api/operations/withdrawals'
import { NumberValue } from '@veltra/framework/NumberValue'

/** The requests that list what has come and gone. */
export interface TraceClient {
  getWithdrawalStatus: typeof getWithdrawalStatus
  listDepositStatus: typeof listDepositStatus
}

interface Sent {
  readonly asset: string
  readonly amount: string
  /** Where it goes, as far as the exchange names it. */
  readonly destinations?: readonly unknown[]
}

/** The exchange lists an amount with its fee or without. */
const isAmount = ({ amount, fee = '0' }: DepositStatus | WithdrawalStatus, sent: string) => {
  const listed = new NumberValue(amount)
  return [listed, listed.add(fee || '0'), listed.subtract(fee || '0')].some(value => value.eq(sent))
}

/** An address that differs rules it out. */
const isThere = ({ info }: WithdrawalStatus, destinations: Sent['destinations']) =>
  !destinations || typeof info !== 'string' || destinations.includes(info)

const toListed =
  ({ amount, destinations }: Sent) =>
  (record: DepositStatus | WithdrawalStatus): ListedRequest => ({
    id: record.reference_id,
    isSame: isAmount(record, amount) && isThere(record as WithdrawalStatus, destinations),
  })

export const traceWithdrawal = (client: Pick<TraceClient, 'getWithdrawalStatus'>, sent: Sent): Trace => ({
  kind: 'withdrawal',
  asset: sent.asset,
  list: async () => {
    const { data } = await client.getWithdrawalStatus({ query: { asset: sent.asset } })
    return (data.result ?? []).map(toListed(sent))
  },
})

export const traceDeposit = (client: Pick<TraceClient, 'listDepositStatus'>, sent: Sent): Trace => ({
  kind: 'deposit',
  asset: sent.asset,
  list: async () => {
    const { data } = await client.listDepositStatus({ query: { asset: sent.asset } })
    return (data.result ?? []).map(toListed(sent))
  },
})
