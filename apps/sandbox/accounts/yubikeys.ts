import { randomInt } from 'node:crypto'

/** The letters that such a key types; they lie in the same place on most keyboards. */
const LETTERS = 'cbdefghijklnrtuv'

const SECRET_LENGTH = 32

const ONE_TIME_PASSWORD = new RegExp(`^([${LETTERS}]{12})[${LETTERS}]{${SECRET_LENGTH}}$`)

/** What the key types when it is touched: its own name, and something new each time. */
export const touchYubikey = (keyId: string) =>
  keyId + Array.from({ length: SECRET_LENGTH }, () => LETTERS[randomInt(LETTERS.length)]).join('')

export const readYubikeyId = (password: unknown) => ONE_TIME_PASSWORD.exec(String(password))?.[1]
