import type { TfaId, TfaMethod } from '../enumerations'

/** What a passkey is asked to sign. Bytes are base64url texts. */
export interface WebauthnChallenge {
  publicKey: {
    challenge: string
    timeout?: number
    rpId?: string
    allowCredentials?: { type: 'public-key'; id: string; transports?: string[] }[]
    userVerification?: string
    extensions?: object | null
  }
}

/** What a new passkey is made from. */
export interface WebauthnCreation {
  publicKey: {
    challenge: string
    rp: { id?: string; name?: string }
    user: { id: string; name?: string; displayName: string }
    [option: string]: unknown
  }
}

export interface TwoFactorConfiguration {
  id: string
  type: Exclude<TfaMethod, 'none'>
  /** The user's own name for it. */
  description: string
  /** The one that is asked for first. */
  primary: boolean
  data?: {
    /** Digits of a code. */
    otp_len?: number
    credential_id?: string
    transports?: string[]
    roaming?: boolean
  }
}

export type TwoFactorConfigurations = Record<TfaId, TwoFactorConfiguration[]>

interface Choice {
  options: TwoFactorConfiguration[]
  /** Present when one of the options is a passkey. */
  challenge?: WebauthnChallenge
}

/** Which second factors a sign-in may be finished with. */
export type SignInSecondFactor =
  | { type: 'none' }
  | {
      /** The one to ask for first. */
      type: Exclude<TfaMethod, 'none'>
      main: Choice
      /** Those of the master key. */
      secret?: Choice
      challenge?: WebauthnChallenge
    }

export interface TfaChallenge {
  type: TfaMethod
  challenge?: WebauthnChallenge
}

/** What the user's authenticator app or passkey needs to become a second factor. */
export type CreateTfaResult =
  | {
      type: 'google_auth_totp'
      /** The secret that the app and the exchange share: never log or store it. */
      data: string
      params: { algo: string; otplen: number; interval?: number }
    }
  | { type: 'webauthn'; challenge: WebauthnCreation }

/** The same for a configuration of its own; which members there are depends on the method. */
export interface NewTwoFactorConfiguration {
  data?: string
  /** The address behind the QR code. */
  setup_data?: string
  challenge?: WebauthnCreation
}

/** Proves that the user has just confirmed who they are. */
export interface StepUp {
  step_up?: string
}
