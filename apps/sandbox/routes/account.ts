import { perAccount } from '../accounts/perAccount'
import type { Account } from '../accounts/demoAccounts'
import { guarded, signedIn } from '../http/route'

const TIERS = { starter: 1, intermediate: 2, pro: 3 }

const profileOf = perAccount((account: Account) => {
  const tier = account.past.length > 1 ? TIERS.pro : TIERS.intermediate
  return {
    first_name: account.firstName,
    last_name: account.lastName,
    country: account.country,
    city: account.city,
    date_of_birth: account.birthday,
    created_time: account.created,
    tier,
    tier_verifiable: true,
    tier_verified: true,
    tier_bucket: tier === TIERS.pro ? 'pro' : 'intermediate',
    government_id: {},
  }
})

const settingsOf = perAccount((account: Account) => ({
  account_id: account.id,
  username: account.username,
  email: account.email,
  iiban: account.id,
  tier: profileOf(account).tier,
  lang_code: 'en',
  timezone: 'Europe/London',
  is_vip: false,
  trade_futures: false,
  settings_lock: false,
  settings_lock_expiration: 0,
  has_tfa: account.code !== undefined,
  has_tfa_trading: false,
  has_tfa_funding: false,
  has_master_key: false,
  has_tfa_master_key: false,
  tfa: account.code ? { main: { type: 'google_auth_totp' } } : {},
  access_flags: {
    tfa_funds_add: false,
    tfa_funds_withdraw: false,
    tfa_trades_new: false,
    tfa_trades_close: false,
    tfa_trades_cancel: false,
  },
  kyc_flags: { is_corporate: false, tier4_open: false, incomplete_verify: false },
  verification_flags: {
    has_phone_verify: true,
    need_phone_verify: false,
    has_id_verify: true,
    need_id_verify: false,
    show_id_verify: false,
  },
  notification_flags: {},
  account_flags: {},
}))

export const accountRoutes = [
  signedIn.get('/account/settings', ({ account }) => settingsOf(account)),

  signedIn.get('/account/profile', ({ account }) => profileOf(account)),

  guarded('settingsaccount').put('/account/profile', ({ account, body }) =>
    Object.assign(profileOf(account), body),
  ),

  signedIn.get('/account/balance', ({ account, exchange }) =>
    Array.from(exchange.booksOf(account).balances, ([asset, balance]) => ({ asset, balance })),
  ),
]
