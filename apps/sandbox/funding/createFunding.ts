import { randomBytes } from 'node:crypto'
import {
  TRANSACTION_SUBTYPE_SPOT_FROM_FUTURES as FROM_FUTURES,
  TRANSACTION_SUBTYPE_SPOT_TO_FUTURES as TO_FUTURES,
} from '@veltra/api/ledgerSubtypes'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { Books } from '../accounts/books'
import { Rejection } from '../Rejection'
import type { Method } from './methods'

/** Seconds until money has arrived. */
const TRAVEL = 15
const MOST_ADDRESSES = 5

export type Transfer = {
  reference_id: string
  kind: 'deposit' | 'withdrawal' | 'transfer'
  asset: string
  method: string
  network?: string
  amount: string
  fee: string
  /** Seconds since the epoch. */
  time: number
  status: 'Pending' | 'Success' | 'Failure'
  properties: string[]
  info?: unknown
}

export type AddressBookEntry = {
  id: string
  asset: string
  method: string
  needs_verification: boolean
  info: Record<string, unknown>
}

type Address = { address: string; tag?: string; memo?: string; is_new?: boolean }

const MEMO_COINS: Record<string, 'tag' | 'memo'> = { XRP: 'tag', XLM: 'memo', ATOM: 'memo' }

/** Looks like an address of its network, but nobody has its key. */
function newAddress({ asset, network }: Method): Address {
  const bytes = randomBytes(20).toString('hex')
  const isEthereum = network === 'Ethereum' || network === 'Arbitrum One' || asset.code === 'ETH'
  const address = isEthereum ? `0x${bytes}` : asset.code === 'XBT' ? `bc1q${bytes.slice(0, 38)}` : bytes
  const extra = MEMO_COINS[asset.code]
  return { address, ...(extra && { [extra]: String(Number.parseInt(bytes.slice(0, 7), 16)) }) }
}

export type Funding = ReturnType<typeof createFunding>

/** Money that comes to an account and leaves it. */
export function createFunding(books: Books, available: (asset: string) => NumberValue) {
  const transfers: Transfer[] = books.entries
    .filter(({ type }) => type === 'deposit' || type === 'transfer')
    .map(({ ref_id, type, asset, amount, time }) => ({
      reference_id: ref_id,
      kind: type === 'deposit' ? type : 'transfer',
      asset,
      method: type === 'deposit' ? 'Bank transfer' : 'futures',
      amount: amount.replace('-', ''),
      fee: '0',
      time,
      status: 'Success',
      properties: [],
    }))
  const addresses = new Map<Method, Address[]>()
  const addressBook: AddressBookEntry[] = []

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

  function begin(transfer: Omit<Transfer, 'reference_id' | 'status' | 'properties'>): Transfer {
    const begun: Transfer = {
      ...transfer,
      reference_id: books.newId('F'),
      status: 'Pending',
      properties: [],
    }
    transfers.push(begun)
    return begun
  }

  /** Takes the money at once, so that it can't be spent while it travels. */
  function send(transfer: Parameters<typeof begin>[0]): Transfer {
    const total = new NumberValue(transfer.amount).add(transfer.fee)
    if (available(transfer.asset).lt(total)) throw new Rejection('Funding:Insufficient funds')
    const begun = begin(transfer)
    book(begun, transfer.time, new NumberValue(0).subtract(transfer.amount), transfer.fee)
    return begun
  }

  return {
    transfers,
    addressBook,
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
      const transfer = begin({ kind: 'transfer', method: 'spot', asset, amount, fee: '0', time })
      transfer.status = 'Success'
      book(transfer, time, new NumberValue(amount))
    },
    addressesOf: (method: Method) => addresses.get(method) ?? [],
    addAddress(method: Method): Address {
      const known = addresses.get(method) ?? []
      if (known.length >= MOST_ADDRESSES) throw new Rejection('Funding:Too many addresses')
      const address = newAddress(method)
      addresses.set(method, [...known, address])
      return address
    },
    receive: (method: Method, amount: string, time: number) =>
      begin({ kind: 'deposit', asset: method.asset.code, method: method.name, amount, fee: '0', time }),
    send,
    cancel(id: string, time: number): void {
      const transfer = transfers.find(it => it.reference_id === id && it.kind === 'withdrawal')
      if (transfer?.status !== 'Pending') throw new Rejection('Funding:Invalid transaction')
      Object.assign(transfer, { status: 'Failure', properties: ['canceled'] })
      book(transfer, time, new NumberValue(transfer.amount).add(transfer.fee))
    },
    advance(now: number): void {
      for (const transfer of transfers) {
        if (transfer.status !== 'Pending' || transfer.time + TRAVEL > now) continue
        transfer.status = 'Success'
        if (transfer.kind === 'deposit')
          book(transfer, transfer.time + TRAVEL, new NumberValue(transfer.amount))
      }
    },
  }
}
