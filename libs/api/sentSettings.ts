import { sessionChange$ } from '@veltra/framework/session'
import { syncStorageService } from '@veltra/framework/storage'
import { storedSession } from '@veltra/framework/storedSession'

/** The exchange's lists, records and feeds show a change some time after its answer: by now all of them do. */
export const SETTLED_AFTER_MS = 5000
/** Some timers end a little early, and what is read then has to count. */
const SLACK_IN_MS = 50

type Sent = Map<string, { readonly value: unknown; readonly settledAt: number }>

interface Note {
  session?: string
  /** By the clock of the device, which alone goes on over a reload. */
  settledAt: number
  values: Record<string, unknown>
}

/** What was sent just before a reload. It counts for nobody but the user who has sent it, and doesn't stay on the device. */
const createNote = (key: string, now: () => number) => {
  let end: ReturnType<typeof setTimeout> | undefined
  const endIn = (rest: number) => {
    clearTimeout(end)
    end = setTimeout(() => syncStorageService.delete(key), rest)
  }
  return {
    load: (sent: Sent) => {
      const text = syncStorageService.getString(key)
      if (text === undefined) return
      const { session, settledAt, values } = JSON.parse(text) as Note
      const rest = Math.min(settledAt - Date.now(), SETTLED_AFTER_MS)
      endIn(rest)
      if (rest <= 0 || !session || session !== storedSession.getMark()) return
      for (const [name, value] of Object.entries(values)) sent.set(name, { value, settledAt: now() + rest })
    },
    save: (sent: Sent) => {
      const standing = [...sent].filter(([, { settledAt }]) => now() < settledAt)
      const note: Note = {
        session: storedSession.getMark(),
        settledAt: Date.now() + SETTLED_AFTER_MS,
        values: Object.fromEntries(standing.map(([name, { value }]) => [name, value])),
      }
      syncStorageService.set(key, JSON.stringify(note))
      endIn(SETTLED_AFTER_MS)
    },
  }
}

/**
 * What the user has set, and the exchange has accepted. It stands in place of what is read, until a read that began when all
 * lists had had their time says something else. Ask once more by then:
 *
 *   const sent = createSentSettings<Preferences>()
 *   // with the answer to a change
 *   sent.keep({ language: 'de' })
 *   // around each read
 *   const correct = sent.beginRead()
 *   return correct((await getPreferences()).data.result)
 *
 * @param key under which it outlasts a reload
 */
export const createSentSettings = <Settings extends object>(now = () => performance.now(), key?: string) => {
  const sent: Sent = new Map()
  const note = key === undefined ? undefined : createNote(key, now)
  let isLoaded = false
  sessionChange$.subscribe(() => {
    sent.clear()
    // A restart begins the session anew, too.
    isLoaded = false
  })
  const load = () => {
    if (!isLoaded) note?.load(sent)
    isLoaded = true
  }
  return {
    keep: (changes: Partial<Settings>) => {
      load()
      const settledAt = now() + SETTLED_AFTER_MS - SLACK_IN_MS
      for (const [name, value] of Object.entries(changes)) sent.set(name, { value, settledAt })
      note?.save(sent)
    },
    beginRead: () => {
      load()
      const begunAt = now()
      return (settings: Settings): Settings => {
        const standing = [...sent].filter(([, { settledAt }]) => begunAt < settledAt)
        return { ...settings, ...Object.fromEntries(standing.map(([name, { value }]) => [name, value])) }
      }
    },
  }
}
