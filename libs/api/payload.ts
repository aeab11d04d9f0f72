import { HttpHeaderContentType } from './HttpHeaderContentType'

export interface Payload {
  body?: unknown
  contentType?: string
}

/** A record written as a literal, as opposed to a list, form data, a date or raw bytes. */
export const isPlainRecord = (value: unknown): value is Record<string, unknown> => {
  if (typeof value !== 'object' || value === null) return false
  const prototype: unknown = Object.getPrototypeOf(value)
  return prototype === Object.prototype || prototype === null
}

export const isJson = (text: string) => {
  try {
    JSON.parse(text)
    return true
  } catch {
    return false
  }
}

/** One field for each member that has a value, in the record's order. */
export const objectToFormData = (record: Readonly<Record<string, unknown>>) => {
  const form = new FormData()
  for (const [name, value] of Object.entries(record)) {
    if (value === undefined || value === null) continue
    form.append(name, typeof value === 'object' ? (value as Blob) : String(value))
  }
  return form
}

export const toJsonPayload = (record: Readonly<Record<string, unknown>>, contentType?: string): Payload => ({
  body: JSON.stringify(record),
  contentType: contentType ?? HttpHeaderContentType.Json,
})
