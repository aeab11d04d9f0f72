import type { LoggedMessage } from '@veltra/web-socket/state/actions'

export interface Entry {
  key: string
  message: LoggedMessage
  /** All of it as JSON, which is what a search looks at. */
  text: string
}

let count = 0
const known = new WeakMap<LoggedMessage, Entry>()

/** Thousands of messages are searched each second, so none is written out twice. */
const toEntry = (message: LoggedMessage): Entry => {
  let entry = known.get(message)
  if (!entry) known.set(message, (entry = { key: String(++count), message, text: JSON.stringify(message) }))
  return entry
}

export const findEntries = (messages: readonly LoggedMessage[], search: string) => {
  const entries = messages.map(toEntry)
  return search ? entries.filter(({ text }) => text.includes(search)) : entries
}
