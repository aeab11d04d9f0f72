import { sessionChange$ } from '@veltra/framework/session'

/** The exchange's lists, records and feeds show a change some time after its answer: by now all of them do. */
export const SETTLED_AFTER_MS = 5000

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
 */
export const createSentSettings = <Settings extends object>(now = () => performance.now()) => {
  const sent = new Map<string, { readonly value: unknown; readonly settledAt: number }>()
  sessionChange$.subscribe(() => sent.clear())
  return {
    keep: (changes: Partial<Settings>) => {
      const settledAt = now() + SETTLED_AFTER_MS
      for (const [name, value] of Object.entries(changes)) sent.set(name, { value, settledAt })
    },
    beginRead: () => {
      const begunAt = now()
      return (settings: Settings): Settings => {
        const standing = [...sent].filter(([, { settledAt }]) => begunAt < settledAt)
        return { ...settings, ...Object.fromEntries(standing.map(([name, { value }]) => [name, value])) }
      }
    },
  }
}
