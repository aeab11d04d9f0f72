/*
 * Reads lists, numbers and texts from queries and bodies whose values are only known at run time.
 * Numbers and texts that can't be used are refused by throwing `invalidArgument` with the key; a
 * missing list is just empty.
 */
import { invalidArgument } from './Refusal'
import type { Query } from './route'

/** A list in a query: a repeated key, with or without brackets, or one value with commas. */
export function readList<Name extends string>(
  query: { [Key in Name]?: Query[string] },
  key: NoInfer<Name>,
): string[] {
  const values = Object.entries<Query[string]>(query).filter(
    ([name]) => name === key || name.startsWith(`${key}[`),
  )
  // Empty parts are dropped: "a,,b" gives "a" and "b".
  return values.flatMap(([, value]) => value ?? []).flatMap(value => value.split(',').filter(Boolean))
}

export function readNumber<Name extends string>(
  query: { [Key in Name]?: Query[string] },
  key: NoInfer<Name>,
  otherwise: number,
): number {
  const value = query[key]
  if (value === undefined || value === '') return otherwise
  // A key repeated with two values arrives as an array, which becomes NaN here and is refused.
  const number = Number(value)
  if (!Number.isFinite(number) || number < 0) throw invalidArgument(key, value)
  return number
}

export function readText<Name extends string>(body: { [Key in Name]?: unknown }, key: NoInfer<Name>): string {
  const value = body[key]
  if (typeof value !== 'string' || value === '') throw invalidArgument(key)
  return value
}
