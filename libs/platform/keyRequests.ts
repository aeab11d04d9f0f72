/** Options as the exchange sends them: WebAuthn's own, with bytes as base64url texts. */
export interface KeyOptions {
  publicKey: { challenge: string }
}

export interface KeyRequest {
  /** Address of the site to which the key belongs. */
  origin: string
  /** Without a key of the phone itself: the user wants to hold one to it, or to plug one in. */
  isExternal?: boolean
}

/** What a user reads while a one-time password is awaited. */
export interface OtpTexts {
  title: string
  cancel: string
  /** Leads an iPhone to a key that can't be plugged in. */
  hold: string
}

/** Devices refuse a null where an option may be absent. */
export const withoutEmpty = <Options extends object>(options: Options) =>
  Object.fromEntries(Object.entries(options).filter(([, value]) => value !== null)) as Options

/** How all platforms tell that the user thought better of it, or let the time run out. */
export const createRefusal = (cause: unknown) =>
  Object.assign(new Error('CANCELLED', { cause }), { code: 'CANCELLED' })
