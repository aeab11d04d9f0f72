import { errorReporting } from '@veltra/platform/errorReporting'

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null

/**
 * What the exchange leaves empty reads as if it hadn't been sent, so that one default serves both. Lists of records lose
 * their gaps; series of numbers keep them. Changes the answer itself, as answers may be large and nobody else has them.
 */
export const dropEmpty = <Answer>(answer: Answer): Answer => {
  if (!isObject(answer)) return answer
  if (Array.isArray(answer)) {
    if (!answer.some(isObject)) return answer
    const records = answer.filter(item => item !== null)
    records.forEach((record, index) => void (answer[index] = record))
    answer.length = records.length
  }
  for (const [name, member] of Object.entries(answer)) {
    if (member === null) Reflect.deleteProperty(answer, name)
    else dropEmpty(member)
  }
  return answer
}

/** Fields without which nobody can read a record: "id", or "details.pair". */
export type NeededFields = readonly string[]

const hasField = (record: unknown, field: string) => {
  const value = field
    .split('.')
    .reduce((it, name) => (isObject(it) ? Reflect.get(it, name) : undefined), record)
  return value !== undefined && value !== null
}

const reported = new Set<string>()

const report = (source: string, record: unknown, needed: NeededFields) => {
  const missing = isObject(record) ? needed.filter(field => !hasField(record, field)).join() : 'record'
  const message = `Unreadable record of ${source}: no ${missing}`
  if (reported.has(message)) return
  reported.add(message)
  errorReporting.captureMessage(message, 'warning')
}

/**
 * The records of a list that can be read. The others are skipped and reported, so that an exchange that has changed one of
 * them takes nobody the rest away. A list that isn't there is empty.
 *
 * @param source names the list in the report
 */
export const readList = <Item>(
  list: readonly Item[] | null | undefined,
  needed: NeededFields,
  source: string,
): Item[] =>
  Array.isArray(list)
    ? list.filter(record => {
        const isReadable = isObject(record) && needed.every(field => hasField(record, field))
        if (!isReadable) report(source, record, needed)
        return isReadable
      })
    : []

/** Where an answer has lists, and what their records need: `{ closed: ['transaction_id'] }`, or '' for the answer itself. */
export type ListsOfAnswer = Readonly<Record<string, NeededFields>>

/** An answer with its lists as `readList` gives them. */
export const readLists = (answer: unknown, lists: ListsOfAnswer, source: string): unknown => {
  const itself = lists['']
  if (itself) return readList(answer as readonly unknown[], itself, source)
  const read = Object.entries(lists).map(([name, needed]) => [
    name,
    readList(isObject(answer) ? Reflect.get(answer, name) : undefined, needed, `${source}.${name}`),
  ])
  return { ...(isObject(answer) && answer), ...Object.fromEntries(read) }
}
