/*
 * Looks up whether a deposit or withdrawal that was sent appears in the exchange's lists. Each
 * trace has two halves: `of` notes asset and amount from the request, and `list` later fetches the
 * records of that asset and marks through toListed those that match the note. Both kinds share the
 * comparison and differ in the request they list with.
 */
import type { Trace } from '@veltra/api/lostMoney'
import type { ListedMoney, SentMoney } from '@veltra/api/moneyNotes'
import type { listDepositStatus } from '@veltra/api/operations/deposits'
import type { DepositStatus, WithdrawalStatus } from '@veltra/api/operations/fundingRecords'
import type { getWithdrawalStatus } from '@veltra/api/operations/withdrawals'
import { NumberValue } from '@veltra/framework/NumberValue'

/** The requests that list what has come and gone. */
export interface TraceClient {
  getWithdrawalStatus: typeof getWithdrawalStatus
  listDepositStatus: typeof listDepositStatus
}

/** The exchange lists an amount with its fee or without. */
const isAmount = ({ amount, fee = '0' }: DepositStatus | WithdrawalStatus, sent: string) => {
  // A record of '9.5' with a fee of '0.5' matches 9.5, 10 or 9 as the amount sent. The default
  // covers only an absent fee, so `|| '0'` is there for an empty one.
  const listed = new NumberValue(amount)
  return [listed, listed.add(fee || '0'), listed.subtract(fee || '0')].some(value => value.eq(sent))
}

/** An address that differs rules it out. */
const isThere = ({ info }: WithdrawalStatus, to: SentMoney['to']) =>
  !to || typeof info !== 'string' || to.includes(info)

/**
 * Deposits pass through the same cast, and the address can't rule them out when the note has no
 * `to` or the record no text in `info`.
 */
const toListed =
  ({ amount, to }: SentMoney) =>
  (record: DepositStatus | WithdrawalStatus): ListedMoney => ({
    id: record.reference_id,
    amount: record.amount,
    isSame: isAmount(record, amount) && isThere(record as WithdrawalStatus, to),
  })

type Request = { payload: { asset: string; amount: string } }

const readRequest = ({ payload: { asset, amount } }: Request) => ({ asset, amount })

export const traceWithdrawal = (client: Pick<TraceClient, 'getWithdrawalStatus'>): Trace<Request> => ({
  of: action => ({ kind: 'withdrawal', ...readRequest(action) }),
  list: async sent => {
    const { data } = await client.getWithdrawalStatus({ query: { asset: sent.asset } })
    // A reply without a result counts as an empty list, while a failed request rejects and reaches
    // the caller.
    return (data.result ?? []).map(toListed(sent))
  },
})

export const traceDeposit = (client: Pick<TraceClient, 'listDepositStatus'>): Trace<Request> => ({
  of: action => ({ kind: 'deposit', ...readRequest(action) }),
  list: async sent => {
    const { data } = await client.listDepositStatus({ query: { asset: sent.asset } })
    return (data.result ?? []).map(toListed(sent))
  },
})
