import { randomBytes } from '@veltra/platform/randomBytes'

const SYMBOLS = '{}[].,<>+-%'
const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ'
const DIGITS = '0123456789'
const BYTE_VALUES = 256

/** A number below the limit, each as likely as the others. */
const drawBelow = (limit: number): number => {
  const [byte = 0] = randomBytes(1)
  // Of the last, incomplete round the first numbers would come more often.
  return byte < BYTE_VALUES - (BYTE_VALUES % limit) ? byte % limit : drawBelow(limit)
}

const draw = (count: number, from: string) =>
  Array.from({ length: count }, () => from[drawBelow(from.length)])

const shuffle = <Item>(items: readonly Item[]) => {
  const rest = [...items]
  return items.flatMap(() => rest.splice(drawBelow(rest.length), 1))
}

/** A password of so many characters of each kind, which nobody can guess. */
export const generatePassword = (upperCase: number, lowerCase: number, digits: number, symbols: number) =>
  shuffle([
    ...draw(upperCase, LETTERS),
    ...draw(lowerCase, LETTERS.toLowerCase()),
    ...draw(digits, DIGITS),
    ...draw(symbols, SYMBOLS),
  ]).join('')
