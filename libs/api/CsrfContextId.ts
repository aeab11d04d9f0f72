import type { CsrfContextId as AnyContextId } from './resourceClient/CsrfContextId'

/** The families of operations that have a CSRF token of their own, by the name that the exchange gives them. */
export const CsrfContextId = {
  TRADE: 'trade',
  SETTINGSACCOUNT: 'settingsaccount',
  SECURITYTFA: 'securitytfa',
  SESSIONEXTEND: 'sessionextend',
  DEPOSIT: 'deposit',
  CUSTODY: 'custody',
  WITHDRAW: 'withdraw',
  TRANSFERS: 'transfers',
  TRIGGERS: 'triggers',
  EARNINGS: 'earnings',
  PTL: 'ptl',
  NFT: 'nft',
  DOCUMENT_MANAGER: 'document_manager',
} as const
export type CsrfContextId = AnyContextId
