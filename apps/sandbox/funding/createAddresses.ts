import { randomBytes } from 'node:crypto'
import type { AddressInfo, FieldRule } from '@veltra/api/operations/fundingRecords'
import type { Account } from '../accounts/demoAccounts'
import { refusal } from '../http/Refusal'
import { Rejection } from '../Rejection'
import { createAddress } from './addressForms'
import { MEMO_COINS, type Method } from './methods'

/** Beyond these the user takes one of those that are there. */
export const MOST_ADDRESSES = 5

type Address = { address: string; tag?: string; memo?: string; is_new: boolean }

export type AddressBookEntry = {
  id: string
  asset: string
  method?: string
  /** The methods among which the exchange chooses. */
  methods?: string[]
  withdrawal_orchestration?: true
  needs_verification: boolean
  info: AddressInfo
}

function newAddress({ asset, network }: Method): Address {
  const extra = MEMO_COINS[asset.code]
  return {
    address: createAddress(network?.name),
    ...(extra && { [extra]: String(randomBytes(4).readUInt32BE()) }),
    is_new: true,
  }
}

const TESTS: Record<string, RegExp> = {
  digits: /^\d+$/,
  IBAN: /^[A-Z]{2}\d{2}[A-Z\d\s]{11,38}$/,
  BIC: /^[A-Za-z]{6}[A-Za-z\d]{2}([A-Za-z\d]{3})?$/,
  SWIFT: /^[A-Za-z]{6}[A-Za-z\d]{2}([A-Za-z\d]{3})?$/,
}

const isRight = (value: unknown, rule: FieldRule) => {
  if (value === undefined || value === '') return rule.optional === true
  if (typeof value !== 'string') return false
  if (value.length < (rule.min_length ?? 0) || value.length > (rule.max_length || Infinity)) return false
  if (rule.options && !rule.options.includes(value)) return false
  if (rule.regex && !new RegExp(rule.regex).test(value)) return false
  return TESTS[rule.type ?? '']?.test(value) ?? true
}

const isPartOfIntermediary = (field: string) => field.startsWith('inter')

/** The first field that isn't as the method wants it. The bank in between may be left out as a whole. */
export function findMistake({ withdrawals }: Method, info: AddressInfo): string | undefined {
  const isDirect = !Object.keys(info).some(isPartOfIntermediary)
  return Object.entries(withdrawals?.fields ?? {}).find(
    ([field, rule]) => !(isDirect && isPartOfIntermediary(field)) && !isRight(info[field], rule),
  )?.[0]
}

const isSame = (one: AddressInfo, other: AddressInfo) =>
  Object.keys({ ...one, ...other }).every(field => one[field] === other[field])

/** Where money comes in for the user, and where it goes. */
export function createAddresses(account: Account, methods: Method[]) {
  const received = new Map<Method, Address[]>()
  const opened = new Set(methods.filter(({ bank }) => bank?.details && !bank.isOpenedOnDemand))
  const book: AddressBookEntry[] = []

  const find = (id: string) => book.find(entry => entry.id === id)

  /** Names and details are both unique, as the user could mix them up otherwise. */
  function checkUnique(
    entry: Pick<AddressBookEntry, 'id' | 'asset' | 'method' | 'info'>,
    itself?: AddressBookEntry,
  ): void {
    const others = book.filter(it => it !== itself)
    if (others.some(({ id }) => id === entry.id)) throw new Rejection('Funding:Duplicate withdraw key')
    // Some networks share their addresses.
    const twin = others.find(
      ({ asset, method, info }) =>
        asset === entry.asset && method === entry.method && isSame(info, entry.info),
    )
    if (!twin) return
    const [field] = Object.keys(entry.info)
    const msg = 'Both description and address should be unique.'
    throw refusal(400, 'General:Invalid arguments', { field, msg })
  }

  return {
    book,
    find,
    add(entry: AddressBookEntry): AddressBookEntry {
      checkUnique(entry)
      book.push(entry)
      return entry
    },
    change(entry: AddressBookEntry, id: string, info: AddressInfo): void {
      checkUnique({ ...entry, id, info }, entry)
      Object.assign(entry, { id, info })
    },
    remove: (entry: AddressBookEntry) => void book.splice(book.indexOf(entry), 1),

    isOpen: (method: Method) => !method.bank?.details || opened.has(method),
    open: (method: Method) => void opened.add(method),
    /** Addresses of a coin, or the account at a bank. */
    informationOf: (method: Method): Record<string, unknown>[] =>
      opened.has(method) && method.bank?.details
        ? [method.bank.details(account)]
        : (received.get(method) ?? []),
    addAddress(method: Method): Address {
      const known = received.get(method) ?? []
      if (known.length >= MOST_ADDRESSES) throw new Rejection('Funding:Too many addresses')
      const address = newAddress(method)
      received.set(method, [address, ...known])
      return address
    },
  }
}
