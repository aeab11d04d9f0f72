import { TOTP } from 'otpauth'

export const CODE_LENGTH = 6

/**
 * The exchange's side of an authenticator app, with a new secret unless one is given. Such apps follow the real time,
 * whatever the exchange's own clock says.
 */
export const createAuthenticator = (username: string, secret?: string) =>
  new TOTP({ issuer: 'Veltra', label: username, digits: CODE_LENGTH, ...(secret && { secret }) })

/** The code before and the one after are good, too: clocks differ. */
export const isCodeOf = (authenticator: TOTP, code: unknown) =>
  authenticator.validate({ token: String(code), window: 1 }) !== null
