/** The CSRF contexts by the names of the resource client. Some guard operations that only it has. */
export const CsrfContextId = {
  Addressbook: 'addressbook',
  Custody: 'custody',
  Deposit: 'deposit',
  DocumentManager: 'document_manager',
  Earnings: 'earnings',
  Equities: 'equities',
  HistoryExport: 'history_export',
  Nft: 'nft',
  Otc: 'otc',
  Ptl: 'ptl',
  Securitytfa: 'securitytfa',
  Sessionextend: 'sessionextend',
  Settingsaccount: 'settingsaccount',
  Settingsapi: 'settingsapi',
  Subaccounts: 'subaccounts',
  Trade: 'trade',
  Transfers: 'transfers',
  Triggers: 'triggers',
  Withdraw: 'withdraw',
} as const
export type CsrfContextId = (typeof CsrfContextId)[keyof typeof CsrfContextId]
