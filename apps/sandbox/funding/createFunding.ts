import { randomBytes } from 'node:crypto'
import {
  TRANSACTION_SUBTYPE_SPOT_FROM_FUTURES as FROM_FUTURES,
  TRANSACTION_SUBTYPE_SPOT_TO_FUTURES as TO_FUTURES,
} from '@veltra/api/ledgerSubtypes'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { Books } from '../accounts/books'
import type { MailPurpose } from '../accounts/createMails'
import type { Account } from '../accounts/demoAccounts'
import { profileOf } from '../accounts/profile'
import { commonCode, type ListedAsset } from '../market/assets'
import { Rejection } from '../Rejection'
import { createAddresses, type AddressBookEntry } from './createAddresses'
import { splitDeposit, type Split } from './fees'
import { sumHeld } from './holds'
import { describeLimits, MOST_BY_METHOD } from './limits'
import type { Method } from './methods'
import { readPast, travelOf, type Transfer } from './transfer'

type Environment = {
  books: Books
  methods: Method[]
  available: (asset: string) => NumberValue
  dollarsOf: (asset: string, time: number) => number
  /** Asks the user by mail before it goes on. */
  ask: (purpose: MailPurpose, about: string, agree: (time: number) => void) => void
  /** Whether what is sent out comes back. */
  isBouncing: () => boolean
}

type Kind = 'deposit' | 'withdrawal'
type NewTransfer = Omit<Transfer, 'reference_id' | 'hash' | 'status' | 'properties' | 'dollars'>

const DAY = 86_400

/** Refuses what is more or less than the method takes. */
export function checkBounds(
  amount: string,
  { minimum = '0', maximum }: { minimum?: string; maximum?: string } = {},
) {
  if (new NumberValue(amount).lt(minimum)) throw new Rejection('Funding:Limit amount too small')
  if (maximum && new NumberValue(amount).gt(maximum)) throw new Rejection('Funding:Limit amount too large')
}

const describe = ({ asset, name, network }: Method) => ({
  asset: asset.code,
  method: name,
  network: network?.name,
})

export type Funding = ReturnType<typeof createFunding>

/** Money that comes to an account and leaves it. */
export function createFunding(account: Account, environment: Environment) {
  const { books, methods, available, dollarsOf, ask, isBouncing } = environment
  const transfers = readPast(books, methods, dollarsOf)
  const addresses = createAddresses(account, methods)

  const subtypeOf = ({ kind, method }: Transfer) => {
    if (kind !== 'transfer') return ''
    return method === 'spot' ? FROM_FUTURES : TO_FUTURES
  }

  const book = (transfer: Transfer, time: number, amount: NumberValue, fee = '0') =>
    books.book({
      time,
      type: transfer.kind,
      subtype: subtypeOf(transfer),
      ref_id: transfer.reference_id,
      asset: transfer.asset,
      amount,
      fee,
    })

  function begin(transfer: NewTransfer, status: Transfer['status'] = 'Pending'): Transfer {
    const begun: Transfer = {
      ...transfer,
      ...(transfer.network && { hash: randomBytes(32).toString('hex') }),
      reference_id: books.newId('F'),
      dollars: Number(transfer.amount) * dollarsOf(transfer.asset, transfer.time),
      status,
      properties: [],
    }
    transfers.push(begun)
    return begun
  }

  /** Takes the money at once, so that it can't be spent while it travels. */
  function send(transfer: NewTransfer, status?: Transfer['status']): Transfer {
    const total = new NumberValue(transfer.amount).add(transfer.fee)
    if (available(transfer.asset).lt(total)) throw new Rejection('Funding:Insufficient funds')
    const begun = begin(transfer, status)
    book(begun, transfer.time, new NumberValue(0).subtract(transfer.amount), transfer.fee)
    return begun
  }

  const giveBack = (transfer: Transfer, time: number, property: string) => {
    Object.assign(transfer, { status: 'Failure', properties: [property] })
    book(transfer, time, new NumberValue(transfer.amount).add(transfer.fee))
  }

  /** Dollars that may be called back, but have been changed into something else. */
  const sumExchanged = (now: number) =>
    [...new Set(transfers.map(({ asset }) => asset))].reduce((sum, asset) => {
      const gone = sumHeld(transfers, asset, now).subtract(books.balanceOf(asset))
      return gone.gt(0) ? sum.add(gone.multiply(dollarsOf(asset, now))) : sum
    }, new NumberValue(0))

  /** What can leave: the rest is spent, or may still be called back by who has paid it. */
  const withdrawable = (asset: string, now: number) => {
    const exchanged = sumExchanged(now).divide(dollarsOf(asset, now), 8)
    const free = available(asset)
      .subtract(sumHeld(transfers, asset, now))
      .subtract(exchanged)
    return free.lt(0) ? new NumberValue(0) : free
  }

  const movementsOf = (kind: Kind) => transfers.filter(it => it.kind === kind && it.status !== 'Failure')

  /** What came or left by this method within a day. */
  const movedToday = (kind: Kind, name: string, now: number) =>
    movementsOf(kind)
      .filter(({ method, time }) => method === name && time > now - DAY)
      .reduce((sum, { amount }) => sum.add(amount), new NumberValue(0))

  /** Deposits are counted in dollars, withdrawals in what is withdrawn. */
  const limitsOf = (kind: Kind, asset: ListedAsset, now: number) =>
    describeLimits({
      kind,
      tier: profileOf(account).tier,
      movements: movementsOf(kind),
      now,
      unit:
        kind === 'deposit'
          ? { asset: 'USD', price: 1, decimals: 2 }
          : { asset: asset.code, price: dollarsOf(asset.code, now), decimals: asset.isFiat ? 2 : 8 },
    })

  function checkLimit(kind: Kind, { asset, name }: Method, amount: string, time: number): void {
    const dollars = Number(amount) * dollarsOf(asset.code, time)
    const most = MOST_BY_METHOD[name]?.[kind]
    const isBeyondDay = most !== undefined && movedToday(kind, name, time).add(amount).gt(most)
    if (isBeyondDay || dollars > limitsOf(kind, asset, time).dollarsLeft)
      throw new Rejection('Funding:Limit amount too large')
  }

  /** Refuses a deposit that the account or the method doesn't take. */
  function checkDeposit(method: Method, amount: string, time: number): void {
    checkBounds(amount, method.deposits)
    checkLimit('deposit', method, amount, time)
  }

  /** Somebody has sent money to the account. */
  const receive = (method: Method, amount: string, time: number) => {
    const { fee } = splitDeposit(method, amount)
    return begin({ kind: 'deposit', ...describe(method), amount, fee, time, due: time + travelOf(method) })
  }

  return {
    transfers,
    addresses,
    limitsOf,
    withdrawable,
    checkDeposit,
    receive,
    movedToday,
    /** What has been moved to the futures venue. */
    futuresWallet() {
      const balances = new Map<string, string>()
      for (const { kind, method, status, asset, amount } of transfers) {
        if (kind !== 'transfer' || status !== 'Success') continue
        const held = new NumberValue(balances.get(asset) ?? 0)
        balances.set(asset, String(method === 'spot' ? held.subtract(amount) : held.add(amount)))
      }
      return balances
    },
    /** What comes back from there is there at once. */
    takeFromFutures(asset: string, amount: string, time: number): void {
      const transfer = begin({ kind: 'transfer', method: 'spot', asset, amount, fee: '0', time, due: time })
      transfer.status = 'Success'
      book(transfer, time, new NumberValue(amount))
    },
    moveToFutures: (asset: string, amount: string, time: number) =>
      send({ kind: 'transfer', asset, method: 'futures', amount, fee: '0', time, due: time + travelOf({}) }),
    /** The user has the exchange fetch money from a bank or a service. */
    fetch(method: Method, amount: string, time: number): Transfer {
      checkDeposit(method, amount, time)
      return receive(method, amount, time)
    },
    /** Goes out once the user has answered a mail. */
    withdraw(method: Method, { net, fee, total }: Split, info: unknown, time: number): Transfer {
      // Minimums hold the fee, as the app says.
      checkBounds(total, method.withdrawals)
      if (withdrawable(method.asset.code, time).lt(total)) throw new Rejection('Funding:Insufficient funds')
      checkLimit('withdrawal', method, net, time)
      const sent = send(
        { kind: 'withdrawal', ...describe(method), amount: net, fee, time, due: Infinity, info },
        'Initial',
      )
      const about = `${net} ${commonCode(method.asset.code)} to ${String(info)}`
      ask('Confirm your withdrawal', about, now => {
        if (sent.status !== 'Initial') return
        sent.status = 'Pending'
        sent.due = now + travelOf(method)
      })
      return sent
    },
    cancel(id: string, time: number): void {
      const transfer = transfers.find(it => it.reference_id === id && it.kind === 'withdrawal')
      if (transfer?.status !== 'Pending' && transfer?.status !== 'Initial') {
        throw new Rejection('Funding:Invalid transaction')
      }
      giveBack(transfer, time, 'canceled')
    },
    askAboutAddress(entry: AddressBookEntry): void {
      entry.needs_verification = true
      ask('Confirm your withdrawal address', entry.id, () => {
        entry.needs_verification = false
      })
    },
    advance(now: number): void {
      for (const transfer of transfers) {
        if (transfer.status !== 'Pending' || transfer.due > now) continue
        if (transfer.kind === 'withdrawal' && isBouncing()) {
          giveBack(transfer, transfer.due, 'return')
          continue
        }
        transfer.status = 'Success'
        if (transfer.kind === 'deposit') {
          book(transfer, transfer.due, new NumberValue(transfer.amount), transfer.fee)
        }
      }
    },
  }
}
