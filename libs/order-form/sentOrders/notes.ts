import { merge, Observable, Subject, defer, map, of } from 'rxjs'
import type { OrderSide } from '@veltra/api/enumerations'
import type { SearchEnd } from '@veltra/api/findLost'
import { hasFields, isListOf, isNumber, isText } from '@veltra/framework/kinds'
import { syncStorageService } from '@veltra/framework/storage'
import { onOtherTabs } from '@veltra/platform/otherTabs'
import { createUniqueId } from '@veltra/platform/uniqueId'
import type { OrderOutcome } from '../outcome'

export type Venue = 'spot' | 'futures'

/** An order that the exchange's lists have shown. */
export interface ListedOrder {
  readonly outcome: OrderOutcome
  /** In the exchange's words, where it has some. */
  readonly description: string
}

/** An order that has gone out, and of which no answer has come yet. */
export interface SentOrder {
  /** The futures venue takes no two orders of one name. */
  readonly name: string
  readonly venue: Venue
  /** A hash. */
  readonly user: string
  /** "XBTUSD", "PF_XBTUSD" */
  readonly market: string
  readonly side: OrderSide
  /** As it was sent: a decimal text. */
  readonly size: string
  /** What its form held. */
  readonly form: object
  /** What its review has told. */
  readonly summary: object
  /** The ids of the market's orders before it; without them nobody can tell which is the new one. */
  readonly known: readonly string[] | null
  /** Where the answer is awaited. */
  readonly tab: string
  /** Nobody awaits its answer any more. */
  readonly isLost: boolean
  /** By the device's clock, and only to clear up. */
  readonly sentAt: number
  /** How the search for it stands. */
  readonly end?: SearchEnd<ListedOrder>
}

interface Notes {
  readonly orders: readonly SentOrder[]
  /** Orders of which the user has heard. Lists may bring them late, and they aren't the one that is looked for. */
  readonly told: readonly string[]
}

const KEY = 'sentOrders'
const NO_NOTES: Notes = { orders: [], told: [] }
/** The search is over by then. */
const LIFETIME_IN_MS = 5 * 60 * 1000
const MOST_TOLD = 200

const isNotes = hasFields({
  orders: isListOf(hasFields({ name: isText, user: isText, market: isText, sentAt: isNumber })),
  told: isListOf(isText),
}) as (value: unknown) => boolean

const parse = (text: string): Notes => {
  try {
    const notes: unknown = JSON.parse(text)
    return isNotes(notes) ? (notes as Notes) : NO_NOTES
  } catch {
    return NO_NOTES
  }
}

const read = (): Notes => {
  const text = syncStorageService.getString(KEY)
  if (!text) return NO_NOTES
  const notes = parse(text)
  const isFresh = ({ sentAt }: SentOrder) => Math.abs(Date.now() - sentAt) < LIFETIME_IN_MS
  return { ...notes, orders: notes.orders.filter(isFresh) }
}

const change = new Subject<void>()

const write = (notes: Notes) => {
  syncStorageService.set(KEY, JSON.stringify(notes))
  change.next()
}

const changeOrder = (name: string, fields: Partial<SentOrder>) => {
  const { orders, ...notes } = read()
  write({ ...notes, orders: orders.map(order => (order.name === name ? { ...order, ...fields } : order)) })
}

/** This one, as long as its page isn't loaded anew. */
export const OWN_TAB = createUniqueId()

/** All tabs of a browser read the same notes, and see each at once. */
export const sentOrders = {
  note: (order: Omit<SentOrder, 'tab' | 'isLost' | 'sentAt'>) => {
    const notes = read()
    const noted = { ...order, tab: OWN_TAB, isLost: false, sentAt: Date.now() }
    write({ ...notes, orders: [...notes.orders, noted] })
  },
  /** It has its answer. */
  drop: (name: string) => {
    const { orders, ...notes } = read()
    write({ ...notes, orders: orders.filter(order => order.name !== name) })
  },
  markLost: (name: string) => changeOrder(name, { isLost: true }),
  end: (name: string, end: SearchEnd<ListedOrder>) => changeOrder(name, { end }),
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

const otherTabs$ = new Observable<void>(subscriber =>
  onOtherTabs(storageKey => {
    if (!storageKey || storageKey.endsWith(KEY)) subscriber.next()
  }),
)

/** The orders of all users that are noted, now and after each change, by whatever tab. */
export const notedOrders$ = defer(() => merge(of(undefined), change, otherTabs$)).pipe(
  map(() => read().orders),
)
