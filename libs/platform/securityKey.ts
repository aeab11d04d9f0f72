type Bytes = string

/** Options as the exchange sends them: WebAuthn's own, with bytes as base64url texts. */
export interface KeyOptions {
  publicKey: { challenge: Bytes }
}

const unavailable = () => Promise.reject(new Error('This phone can’t use security keys'))

/**
 * Passkeys and security keys. Each resolves to what the key answers, as JSON, and fails with the code and the message
 * "CANCELLED" when the user thinks better of it. Phones reach keys through a module of their own, which this build lacks.
 */
export const securityKey = {
  sign: (_options: KeyOptions): Promise<string> => unavailable(),
  register: (_options: KeyOptions): Promise<string> => unavailable(),
  /** The one-time password that a key types when it is touched; empty when there came none. */
  readOtp: (_prompt: string): Promise<string> => unavailable(),
}
