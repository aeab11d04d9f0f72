import { merge, Observable, Subject, defer, map, of } from 'rxjs'
import type { OrderSide } from '@veltra/api/enumerations'
import type { SearchEnd } from '@veltra/api/findLost'
import { hasFields, isListOf, isNumber, isText } from '@veltra/framework/kinds'
import { sessionChange$ } from '@veltra/framework/session'
import { createStoredJson } from '@veltra/framework/storedJson'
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
  /** A hash; empty while it isn't known. */
  readonly user: string
  /** "XBTUSD", "PF_XBTUSD" */
  readonly market: string
  readonly side: OrderSide
  /** As it was sent: a decimal text. */
  readonly size: string
  /** Of the change of an open order: the id of that one. Another order takes its place. */
  readonly replaces?: string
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
  /** By the device's clock, which may be put right at any time, and only to clear up what nobody came back for. */
  readonly sentAt: number
  /** How the search for it stands. */
  readonly end?: SearchEnd<ListedOrder>
  /** The last such end of which the user was told. */
  readonly toldEnd?: SearchEnd<ListedOrder>['name']
}

interface Notes {
  readonly orders: readonly SentOrder[]
  /** Orders of which the user has heard. Lists may bring them late, and they aren't the one that is looked for. */
  readonly told: readonly string[]
}

const KEY = 'sentOrders'
const NO_NOTES: Notes = { orders: [], told: [] }
/** Longer than a clock is usually wrong. Whatever is over is forgotten long before. */
const LIFETIME_IN_MS = 24 * 60 * 60 * 1000
const MOST_TOLD = 200

const isNotes = hasFields({
  orders: isListOf(hasFields({ name: isText, user: isText, market: isText, sentAt: isNumber })),
  told: isListOf(isText),
})
const stored = createStoredJson<Notes>(KEY, isNotes, NO_NOTES)

const read = (): Notes => {
  const notes = stored.read()
  const isFresh = ({ sentAt }: SentOrder) => Math.abs(Date.now() - sentAt) < LIFETIME_IN_MS
  return { ...notes, orders: notes.orders.filter(isFresh) }
}

const change = new Subject<void>()

const write = (notes: Notes) => {
  stored.write(notes)
  change.next()
}

const changeOrder = (name: string, fields: Partial<SentOrder>) => {
  const { orders, ...notes } = read()
  write({ ...notes, orders: orders.map(order => (order.name === name ? { ...order, ...fields } : order)) })
}

/** This one, as long as its page isn't loaded anew. */
export const OWN_TAB = createUniqueId()

export const isOwn = ({ tab }: SentOrder) => tab === OWN_TAB
export const isFound = ({ end }: SentOrder) => end?.name === 'found'
/** Its answer may still come. */
export const isAwaitedHere = (order: SentOrder) => isOwn(order) && !order.isLost
/** Right after the sign-in nobody knows the user's hash yet. */
export const isOfUser = (order: SentOrder, user: string) => (order.user ? order.user === user : isOwn(order))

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
  markTold: (name: string, toldEnd: SearchEnd<ListedOrder>['name']) => changeOrder(name, { toldEnd }),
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

// Nobody here awaits an answer to the user of before. The search begins when they are back.
sessionChange$.subscribe(() => {
  const notes = read()
  if (!notes.orders.some(isOwn)) return
  const orders = notes.orders.filter(({ user }) => user)
  write({ ...notes, orders: orders.map(order => (isOwn(order) ? { ...order, isLost: true } : order)) })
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
