import type { Asset } from '@veltra/api/operations/marketRecords'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { setWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import { setAssets } from '@veltra/market-data/assets/actions'

const ASSETS = [
  { asset: 'USD', name: 'US Dollar', virtual: false },
  { asset: 'GBP', name: 'British Pound', virtual: false },
  { asset: 'USDT', name: 'Tether', virtual: true },
] as Asset[]

export const WIRE: WithdrawalMethod = {
  id: '1',
  name: 'Wire',
  asset: 'USD',
  validate: {
    // The tests' own name breaks it, which is for the exchange to judge.
    name_on_account: { type: 'string-regex', regex: '^[A-L]' },
    account: { type: 'digits', min_length: 4 },
    address: { type: 'multiline-string', optional: true },
  },
}
const orchestrated = { asset: 'GBP', type: '34' }
export const FPS: WithdrawalMethod = {
  ...orchestrated,
  id: '2',
  name: 'Bank account (FPS)',
  validate: { name_on_account: {}, sort_code: { type: 'digits' }, account: { type: 'digits' } },
}
export const SEPA: WithdrawalMethod = {
  ...orchestrated,
  id: '3',
  name: 'Bank account (SEPA)',
  validate: { name_on_account: {}, iban: { type: 'IBAN' } },
}

/** What the app knows once it has asked the exchange. */
export const known = [setAssets(ASSETS, 'currency'), setWithdrawalMethods({ USD: [WIRE], GBP: [FPS, SEPA] })]
