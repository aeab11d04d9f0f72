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

type EndName = SearchEnd<string>['name']

/** A request of which nobody has heard yet what became of it. */
export interface MoneyNote {
  readonly id: string
  /** Of the action that has sent it. */
  readonly type: string
  readonly sent: SentMoney
  /** What was there before; null when nobody could tell. */
  readonly known: readonly string[] | null
  readonly session: string
  /** By the clock of the device, which alone goes on over a reload. */
  readonly sentAt: number
  /** What the user was told of it. */
  readonly end?: EndName
}

const isNotes = isListOf(
  hasFields({
    id: isText,
    type: isText,
    sent: hasFields({ kind: isText, asset: isText, amount: isText }) as (value: SentMoney) => boolean,
    known: isOptional(isListOf(isText)),
    session: isText,
    sentAt: isNumber,
  }),
)
const stored = createStoredJson<readonly MoneyNote[]>('sentMoney', isNotes, [])

const read = () => {
  const isCurrent = ({ session, sentAt }: MoneyNote) =>
    session === storedSession.getMark() && Math.abs(Date.now() - sentAt) < PATIENCE_IN_MS
  return stored.read().filter(isCurrent)
}

const write = (notes: readonly MoneyNote[]) => (notes.length > 0 ? stored.write(notes) : stored.remove())

// Nothing of a user stays on the device after they have left. The mark of their session goes right after this.
sessionChange$.subscribe(() => void setTimeout(() => write(read())))

/** Requests that move money, from before they go out until it is known what became of them, for all tabs and after a reload. */
export const moneyNotes = {
  add: (type: string, sent: SentMoney, known: MoneyNote['known']) => {
    const session = storedSession.getMark()
    if (session === undefined) return undefined
    const id = createUniqueId()
    write([...read(), { id, type, sent, known, session, sentAt: Date.now() }])
    return id
  },
  drop: (id?: string) => {
    const notes = read()
    if (notes.some(note => note.id === id)) write(notes.filter(note => note.id !== id))
  },
  /** Keeps what the user is told of it. False when another tab has told that already. */
  end: (id: string | undefined, end: EndName) => {
    const notes = read()
    const isNews = notes.some(note => note.id === id && note.end !== end)
    if (isNews) {
      write(
        end === 'found'
          ? notes.filter(note => note.id !== id)
          : notes.map(note => (note.id === id ? { ...note, end } : note)),
      )
    }
    return isNews
  },
  of: (type: string) => read().filter(note => note.type === type),
  /** Those that may still be carried out. */
  open: () => read().map(({ sent }) => sent),
}
