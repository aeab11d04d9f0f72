import { FuturesServiceHealth } from '@veltra/market-data/futuresHealth'
import { SESSION_ENDS, type SessionEnd } from './accounts/createSessions'
import type { Exchange } from './createExchange'
import { isRecord } from './isRecord'

/** What is wrong with the exchange at the moment. */
export type Faults = {
  /** Sockets stay open, but nothing is sent on them. */
  silent: boolean
  /** Nothing that is sent on sockets can be read. */
  garbled: boolean
  /** Nobody can open a new socket. */
  refuseSockets: boolean
  /** The state that the exchange tells its users. */
  system: 'online' | 'maintenance'
  /** How trading is at the futures venue. */
  futures: FuturesServiceHealth
  /** Order books hold so little that a large order pays much more than the best price. */
  thin: boolean
  /** Money that is withdrawn comes back. */
  bounce: boolean
  /** Networks, such as "Tron", on which the status page tells of an outage. */
  outages: string[]
  /** Milliseconds by which the answers of the API are late. */
  delay: number
  /** Milliseconds by which lists, records, histories and feeds show a change later than its answer comes. */
  lag: number
  /** Requests that will be refused, each once. */
  refuse: RefusedRequest[]
  /** Requests that are carried out, but whose answers are lost with the connection, each once. */
  lose: NamedRequest[]
  /** The same, but cut before the answer begins. */
  cut: NamedRequest[]
}

type NamedRequest = {
  /** Only a request to this path, such as "/markets/tickers". */
  path?: string
  method?: string
}

export type RefusedRequest = NamedRequest & {
  status?: number
  /** Class, type and perhaps field, such as "BM:limit exceeded:SL"; without it the answer has no body. */
  error?: string
  /** The message beside it, by which the app tells some errors apart. */
  msg?: string
}

/** Each field changes one thing; what isn't named stays as it is. */
export type FaultChange = Partial<Faults> & {
  /** Cuts all sockets now. */
  dropSockets?: boolean
  /** Ends all sessions now, as if their time had run out, the risk checks had blocked them, or they ended elsewhere. */
  endSessions?: SessionEnd
  /** Ends all sessions at the futures venue now, but not those at the exchange. */
  endFuturesSessions?: boolean
  /** Has the banks in the USA that are linked by now ask their users to sign in there again. */
  expireBanks?: boolean
  /** New prices by symbol, such as "BTC/USD"; the asset's other markets follow. */
  prices?: Record<string, number>
}

export const NO_FAULTS: Readonly<Faults> = {
  silent: false,
  garbled: false,
  refuseSockets: false,
  system: 'online',
  futures: 'operational',
  thin: false,
  bounce: false,
  outages: [],
  delay: 0,
  lag: 0,
  refuse: [],
  lose: [],
  cut: [],
}

const isBoolean = (value: unknown) => typeof value === 'boolean'

const isDuration = (value: unknown) => typeof value === 'number' && value >= 0

const isListOfRecords = (value: unknown) => Array.isArray(value) && value.every(isRecord)

const TESTS: Record<keyof FaultChange, (value: unknown, exchange: Exchange) => boolean> = {
  silent: isBoolean,
  garbled: isBoolean,
  refuseSockets: isBoolean,
  dropSockets: isBoolean,
  system: value => value === 'online' || value === 'maintenance',
  futures: value => typeof value === 'string' && Object.hasOwn(FuturesServiceHealth, value),
  thin: isBoolean,
  bounce: isBoolean,
  outages: value => Array.isArray(value) && value.every(network => typeof network === 'string'),
  endFuturesSessions: isBoolean,
  expireBanks: isBoolean,
  delay: isDuration,
  lag: isDuration,
  refuse: isListOfRecords,
  lose: isListOfRecords,
  cut: isListOfRecords,
  endSessions: value => typeof value === 'string' && Object.hasOwn(SESSION_ENDS, value),
  prices: (value, { market }) =>
    isRecord(value) &&
    Object.entries(value).every(([name, price]) => market.findPair(name) && Number(price) > 0),
}

const isKnown = (name: string): name is keyof FaultChange => Object.hasOwn(TESTS, name)

/** Fails with a message for people when it is asked for something that it can't do; nothing has changed then. */
export function changeFaults(exchange: Exchange, change: FaultChange): void {
  for (const [name, value] of Object.entries(change)) {
    if (!isKnown(name)) throw new Error(`"${name}" is no fault. There are: ${Object.keys(TESTS).join(', ')}`)
    if (!TESTS[name](value, exchange)) throw new Error(`${JSON.stringify(value)} is no value for "${name}"`)
  }
  const { market, faults, sessions, futuresSessions } = exchange
  const { prices = {}, endSessions, endFuturesSessions, expireBanks, dropSockets: _, ...lasting } = change
  for (const [name, price] of Object.entries(prices)) {
    const pair = market.findPair(name)
    if (pair) market.prices.set(pair, price, exchange.seconds())
  }
  if (endSessions) sessions.endAll(endSessions)
  if (endFuturesSessions) futuresSessions.endAll()
  if (expireBanks) exchange.accounts.forEach(account => exchange.linkedAccountsOf(account).expireBanks())
  // Lists are used up, so each is a copy.
  Object.assign(faults, structuredClone(lasting))
}

/** Takes the fault that waits for a request out of its list, if there is one. */
export function takeRequest<Named extends NamedRequest>(list: Named[], method: string, path: string) {
  const index = list.findIndex(it => (it.path ?? path) === path && (it.method ?? method) === method)
  return index < 0 ? undefined : list.splice(index, 1)[0]
}
