import { isEmptyObject } from 'es-toolkit/predicate'
import { hasFields, isNumber, isOptional, isRecordOf, isText } from '@veltra/framework/kinds'
import { sessionChange$ } from '@veltra/framework/session'
import { createStoredJson } from '@veltra/framework/storedJson'
import { storedSession } from '@veltra/framework/storedSession'

/** The exchange's lists, records and feeds show a change some time after its answer: by now all of them do. */
export const SETTLED_AFTER_MS = 5000
/** Some timers end a little early, and what is read then has to count. */
const SLACK_IN_MS = 50

type Sent = Map<string, { readonly value: unknown; readonly settledAt: number }>

interface Note {
  session?: string
  values: Readonly<Record<string, unknown>>
  /** When each is settled, by the clock of the device, which alone goes on over a reload. */
  ends: Readonly<Record<string, number>>
}

const isNote = hasFields<Note>({
  session: isOptional(isText),
  values: isRecordOf(() => true),
  ends: isRecordOf(isNumber),
})
const NOTHING: Note = { values: {}, ends: {} }

/**
 * What was sent just before a reload, or in another tab. It counts for nobody but the user who has sent it, and doesn't stay on
 * the device.
 */
const createNote = (key: string, now: () => number) => {
  const stored = createStoredJson(key, isNote, NOTHING)
  let timer: ReturnType<typeof setTimeout> | undefined
  /** Another tab may have written it anew. */
  const deleteOnceSettled = () => {
    clearTimeout(timer)
    const rest = Math.max(0, ...Object.values(stored.read().ends)) - Date.now()
    if (rest > 0) timer = setTimeout(deleteOnceSettled, Math.min(rest, SETTLED_AFTER_MS))
    else stored.remove()
  }
  // Nothing of a user stays on the device after they have left. The mark of their session goes right after this.
  sessionChange$.subscribe(
    () => void setTimeout(() => stored.read().session === storedSession.getMark() || stored.remove()),
  )
  return {
    load: (sent: Sent) => {
      const { session, values, ends } = stored.read()
      if (isEmptyObject(ends)) return
      deleteOnceSettled()
      if (!session || session !== storedSession.getMark()) return
      for (const [name, end] of Object.entries(ends)) {
        const settledAt = now() + Math.min(end - Date.now(), SETTLED_AFTER_MS)
        const known = sent.get(name)?.settledAt ?? now()
        // The two clocks differ a little.
        if (settledAt > known + SLACK_IN_MS) sent.set(name, { value: values[name], settledAt })
      }
    },
    save: (sent: Sent) => {
      const standing = [...sent].filter(([, { settledAt }]) => now() < settledAt)
      stored.write({
        session: storedSession.getMark(),
        values: Object.fromEntries(standing.map(([name, { value }]) => [name, value])),
        ends: Object.fromEntries(
          standing.map(([name, { settledAt }]) => [name, Date.now() + settledAt - now()]),
        ),
      })
      deleteOnceSettled()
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
 * @param key under which it outlasts a reload, and other tabs learn of it
 */
export const createSentSettings = <Settings extends object>(now = () => performance.now(), key?: string) => {
  const sent: Sent = new Map()
  const note = key === undefined ? undefined : createNote(key, now)
  sessionChange$.subscribe(() => sent.clear())
  return {
    keep: (changes: Partial<Settings>) => {
      note?.load(sent)
      const settledAt = now() + SETTLED_AFTER_MS - SLACK_IN_MS
      for (const [name, value] of Object.entries(changes)) sent.set(name, { value, settledAt })
      note?.save(sent)
    },
    beginRead: () => {
      note?.load(sent)
      const begunAt = now()
      return (settings: Settings): Settings => {
        note?.load(sent)
        const standing = [...sent].filter(([, { settledAt }]) => begunAt < settledAt)
        return { ...settings, ...Object.fromEntries(standing.map(([name, { value }]) => [name, value])) }
      }
    },
  }
}
