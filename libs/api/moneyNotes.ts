import { BehaviorSubject } from 'rxjs'
import { hasFields, isListOf, isNumber, isOptional, isText } from '@veltra/framework/kinds'
import { sessionChange$ } from '@veltra/framework/session'
import { createStoredJson } from '@veltra/framework/storedJson'
import { storedSession } from '@veltra/framework/storedSession'
import { createUniqueId } from '@veltra/platform/uniqueId'
import { PATIENCE_IN_MS, type SearchEnd } from './findLost'

export type MoneyKind = 'withdrawal' | 'transfer' | 'deposit' | 'stake' | 'unstake'

/** What has to be known of a request to tell it among those that the exchange lists. */
export interface SentMoney {
  readonly kind: MoneyKind
  /** The exchange's code. */
  readonly asset: string
  /** A decimal text. */
  readonly amount: string
  /** Where it goes, in all the words in which the exchange may name it. */
  readonly to?: readonly string[]
}

/** What the exchange lists of the requests of a kind. */
export interface ListedMoney {
  readonly id: string
  /** A decimal text, below zero for what has left. */
  readonly amount: string
  /** It is for the amount that was sent, and to the same place. */
  readonly isSame: boolean
}

interface NewNote {
  /** Of the action that has sent it. */
  readonly type: string
  readonly sent: SentMoney
  /** What was there before; null when nobody could tell. */
  readonly known: readonly string[] | null
}

export interface MoneyNote extends NewNote {
  readonly id: string
  /** A hash. Who signs in again still has to know what became of it. */
  readonly user?: string
  readonly session?: string
  /** By the clock of the device, which alone goes on over a reload. */
  readonly changedAt: number
  /** Nobody awaits its answer any more. */
  readonly isLost?: boolean
  /** The exchange has it, by this id; by an empty one where its answer named none. */
  readonly record?: string
  /** What the user was told of the search for it. */
  readonly end?: SearchEnd<ListedMoney>
}

const DAY_IN_MS = 24 * 60 * 60 * 1000

const isNotes = isListOf(
  hasFields({
    id: isText,
    type: isText,
    sent: hasFields({ kind: isText, asset: isText, amount: isText }) as (value: SentMoney) => boolean,
    known: isOptional(isListOf(isText)),
    changedAt: isNumber,
  }),
)
const stored = createStoredJson<readonly MoneyNote[]>('sentMoney', isNotes, [])

const isYounger = ({ changedAt }: MoneyNote, age: number) => Math.abs(Date.now() - changedAt) < age

/** The hash of who is signed in, as the account tells it. */
export const moneyUser$ = new BehaviorSubject<string | undefined>(undefined)

/** Right after the sign-in nobody knows the user's hash yet. */
const isOfUser = ({ user, session }: MoneyNote) =>
  user && moneyUser$.value ? user === moneyUser$.value : session === storedSession.getMark()
const mayBeOfUser = ({ user }: MoneyNote) => !user || !moneyUser$.value || user === moneyUser$.value

/** Those of all users. The record of an answered one would be taken for one that is looked for, if its note had gone. */
const read = () =>
  stored
    .read()
    .filter(note => !isOpen(note) || isYounger(note, DAY_IN_MS))
    .filter((note, _index, notes) => isOpen(note) || isYounger(note, PATIENCE_IN_MS) || notes.some(isSought))
const write = (notes: readonly MoneyNote[]) => (notes.length > 0 ? stored.write(notes) : stored.remove())

/** Of a user who has left only that stays on the device by which an open request is found. */
const forgetLeft = () => {
  if (storedSession.isThere()) return
  const notes = read()
  write(notes.filter(({ user }) => notes.some(note => isOpen(note) && note.user === user)))
}
// The mark of their session goes right after this.
sessionChange$.subscribe(() => void setTimeout(forgetLeft))

/** The user's requests that move money, from before they go out, oldest first, for all tabs and after a reload. */
export const moneyNotes = {
  all: () => read().filter(isOfUser),
  /** With those of which nobody knows whose they are. To ask about one too many costs less than to send money twice. */
  possible: () => read().filter(mayBeOfUser),
  add: (note: NewNote): MoneyNote => {
    const added = {
      ...note,
      id: createUniqueId(),
      user: moneyUser$.value,
      session: storedSession.getMark(),
      changedAt: Date.now(),
    }
    write([...read(), added])
    return added
  },
  change: (id: string, fields: Pick<MoneyNote, 'isLost' | 'record' | 'end'>) =>
    write(read().map(note => (note.id === id ? { ...note, ...fields, changedAt: Date.now() } : note))),
  drop: (id: string) => write(read().filter(note => note.id !== id)),
}

/** Whether nobody knows yet what became of it. */
export const isOpen = ({ record }: MoneyNote) => record === undefined

/** Whoever was away hears of it a day later, but nobody looks again at each start once they have heard. */
export const isSought = (note: MoneyNote) => isOpen(note) && (!note.end || isYounger(note, PATIENCE_IN_MS))
