/** The versions of the exchange's interface, by area, that the resources follow. */
export const VWEB_VERSIONS = {
  gateway: '1.4.1-f9d66f7e',
  accounts: '1.6.0-ceeb1c10',
  kyc: '0.0.0-trunk',
  funds: '0.0.0-trunk-vweb-funds-795cff67',
  nft: '0.0.0-vweb-nft-internal+trunk-1de5beaf',
  earnings: '1.27.0-7f6440f0',
  reports: '1.1.1-bb053395',
  rewards: '0.0.0-trunk-685e0760',
  custody: '0.7.0',
  trading: '0.0.0-trunk-c5e2988e',
  simpletrading: '0.0.0-trunk-71f3f7ba',
  portfolio: '1.7.0-62a9e8e1',
  notifications: '0.0.0-trunk-6da91c57',
} as const
