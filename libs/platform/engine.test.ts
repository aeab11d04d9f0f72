import { expect, it, vi } from 'vitest'

const NUMBERS = [30, 4, 100]

it.each([
  ['toSorted', Array.prototype, NUMBERS, [(one: number, other: number) => one - other]],
  ['toSorted', Array.prototype, NUMBERS, []],
  ['toSorted', Object.getPrototypeOf(Uint8Array.prototype), Uint8Array.from(NUMBERS), []],
  ['toReversed', Object.getPrototypeOf(Uint8Array.prototype), Uint8Array.from(NUMBERS), []],
  ['with', Object.getPrototypeOf(Uint8Array.prototype), Uint8Array.from(NUMBERS), [-1, 5]],
])('adds %s as other engines have it', async (name, prototype, list, given) => {
  const call = () => prototype[name].apply(list, given)
  const expected = call()
  const own = Object.getOwnPropertyDescriptor(prototype, name)!
  try {
    delete prototype[name]
    vi.resetModules()
    await import('./engine')
    expect(call()).toEqual(expected)
    expect([...list]).toEqual(NUMBERS)
  } finally {
    Object.defineProperty(prototype, name, own)
  }
})
