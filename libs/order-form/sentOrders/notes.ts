import { defer, map, merge, Observable, of, Subject } from 'rxjs'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { PATIENCE_IN_MS, type SearchEnd } from '@veltra/api/findLost'
import { hasFields, isListOf, isNumber, isText } from '@veltra/framework/kinds'
import { sessionChange$ } from '@veltra/framework/session'
import { createStoredJson } from '@veltra/framework/storedJson'
import { onOtherTabs } from '@veltra/platform/otherTabs'
import { pageEnd$ } from '@veltra/platform/pageEnd'
import { createUniqueId } from '@veltra/platform/uniqueId'
import type { ListedOrder, OrderTerms } from './OrderTerms'

export type Venue = 'spot' | 'futures'

export interface NewNote {
  readonly venue: Venue
  /** "XBTUSD", "PF_XBTUSD" */
  readonly market: string
  readonly terms: OrderTerms
  /** What its form held. */
  readonly form?: object
  /** Of the change of an open order: the id of that one. Another order takes its place. */
  readonly replaces?: string
}

/** An order that has gone out, and of which no answer has come yet. */
export interface SentOrder extends NewNote {
  /** The futures venue takes no two orders of one name. */
  readonly name: string
  /** A hash; empty while it isn't known. */
  readonly user: string
  /** Where the answer is awaited; empty once its session is over. */
  readonly tab: string
  /** Nobody awaits its answer any more. */
  readonly isLost: boolean
  /** By the exchange's clock. */
  readonly sentAt: number
  /** What the exchange's lists have shown of it. */
  readonly end?: SearchEnd<ListedOrder>
}

interface Notes {
  readonly orders: readonly SentOrder[]
  /** Orders of which the user has heard. Lists may bring them late, and they aren't the one that is looked for. */
  readonly told: readonly string[]
}

const KEY = 'sentOrders'
const NO_NOTES: Notes = { orders: [], told: [] }
const LIFETIME_IN_MS = 24 * 60 * 60 * 1000
const MOST_TOLD = 200

const isNotes = hasFields({
  orders: isListOf(hasFields({ name: isText, terms: hasFields({ size: isText }), sentAt: isNumber })),
  told: isListOf(isText),
})
const stored = createStoredJson<Notes>(KEY, isNotes, NO_NOTES)

const read = (): Notes => {
  const notes = stored.read()
  const isFresh = ({ sentAt }: SentOrder) => Math.abs(getExchangeTime() - sentAt) < LIFETIME_IN_MS
  return { ...notes, orders: notes.orders.filter(isFresh) }
}

const change = new Subject<void>()
let isPageOver = false

const write = (notes: Notes) => {
  if (isPageOver) return
  stored.write(notes)
  change.next()
}

export const isFound = ({ end }: SentOrder) => end?.name === 'found'
/** Whether the exchange's lists may still be asked for it. */
export const isSought = (order: SentOrder) =>
  !isFound(order) && (!order.end || getExchangeTime() - order.sentAt < PATIENCE_IN_MS)

/** What was found stays so, whatever else the same look tells. */
const changeOrders = (names: readonly string[], fields: Partial<SentOrder>) => {
  const { orders, ...notes } = read()
  const isMeant = (order: SentOrder) => names.includes(order.name) && !isFound(order)
  write({ ...notes, orders: orders.map(order => (isMeant(order) ? { ...order, ...fields } : order)) })
}

/** This one, as long as its page isn't loaded anew. */
export const OWN_TAB = createUniqueId()

export const isOwn = ({ tab }: SentOrder) => tab === OWN_TAB
/** Right after the sign-in nobody knows the user's hash yet. */
export const isOfUser = (order: SentOrder, user: string) => (order.user ? order.user === user : isOwn(order))
/** Whoever places the next order is asked about these, too: that costs less than to place one twice. */
export const mayBeOfUser = (order: SentOrder, user: string) => !order.user || !user || order.user === user

/** All tabs of a browser read the same notes, and see each at once. */
export const sentOrders = {
  note: (name: string, user: string, order: NewNote) => {
    const notes = read()
    const noted = { ...order, name, user, tab: OWN_TAB, isLost: false, sentAt: getExchangeTime() }
    write({ ...notes, orders: [...notes.orders, noted] })
  },
  drop: (...names: readonly string[]) => {
    const { orders, ...notes } = read()
    write({ ...notes, orders: orders.filter(({ name }) => !names.includes(name)) })
  },
  markLost: (name: string) => changeOrders([name], { isLost: true }),
  end: (names: readonly string[], end: SearchEnd<ListedOrder>) => changeOrders(names, { end }),
  /** The user hears of these orders, or has changed them. */
  tell: (...ids: readonly string[]) => {
    const notes = read()
    const news = ids.filter(id => id && !notes.told.includes(id))
    if (news.length > 0) write({ ...notes, told: [...notes.told, ...news].slice(-MOST_TOLD) })
  },
  isTold: (id: string) => read().told.includes(id),
  /** Of all users. */
  all: () => read().orders,
}

const leaveOwn = () => {
  const notes = read()
  if (!notes.orders.some(isOwn)) return
  const leave = (order: SentOrder) => (isOwn(order) ? { ...order, tab: '', isLost: true } : order)
  write({ ...notes, orders: notes.orders.map(leave) })
}
// Nobody here awaits an answer to the user of before. The search begins when they are back.
sessionChange$.subscribe(leaveOwn)
// The next page looks for them, and tells.
pageEnd$.subscribe(() => {
  leaveOwn()
  isPageOver = true
})

const otherTabs$ = new Observable<void>(subscriber =>
  onOtherTabs(storageKey => {
    if (!storageKey || storageKey.endsWith(KEY)) subscriber.next()
  }),
)

/** The orders of all users that are noted, now and after each change, by whatever tab. */
export const notedOrders$ = defer(() => merge(of(undefined), change, otherTabs$)).pipe(
  map(() => read().orders),
)
