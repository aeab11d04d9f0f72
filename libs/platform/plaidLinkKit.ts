/** Some of the codes by which the service says why a bank couldn't be reached. */
export const LinkErrorCode = {
  INSUFFICIENT_CREDENTIALS: 'INSUFFICIENT_CREDENTIALS',
  INVALID_CREDENTIALS: 'INVALID_CREDENTIALS',
  INVALID_MFA: 'INVALID_MFA',
  INSTITUTION_NOT_RESPONDING: 'INSTITUTION_NOT_RESPONDING',
} as const

export interface LinkTokenConfiguration {
  /** Made by the exchange for this one opening. */
  token: string
  /** Without the service's own picture of waiting. */
  noLoadingState: boolean
}

export interface LinkSuccess {
  /** What the exchange gets to the account with. */
  publicToken: string
  metadata: { linkSessionId: string }
}

/** Without an error, or with one that has no code, the user has left. */
export interface LinkExit {
  error?: { errorCode?: string; errorType?: string; errorMessage?: string } | null
  metadata: { linkSessionId?: string; requestId?: string; status?: string }
}

export type LinkOutcome = { success: LinkSuccess } | { exit: LinkExit }

/** What the native module of the bank-linking service can do. */
export interface PlaidLinkKit {
  /** Shows the service over the app until the user has done with it. Fails when it can't be shown. */
  open: (configuration: LinkTokenConfiguration) => Promise<LinkOutcome>
}
