import { randomUUID } from 'node:crypto'
import {
  createUserDeclaration,
  getAccountStatus,
  getTermsOfService,
  getUserDeclaration,
  getVendorId,
  readProfile,
  readSettings,
  removeSettingsLock,
  updateProfile,
  updateSettings,
  updateSettingsLock,
  updateTermsOfService,
} from '@veltra/api/operations/account'
import { declarationsOf } from '../accounts/declarations'
import type { Account } from '../accounts/demoAccounts'
import { perAccount } from '../accounts/perAccount'
import { profileOf } from '../accounts/profile'
import { isRecord } from '../isRecord'
import { invalidArgument } from '../http/Refusal'
import { signedIn } from '../http/route'
import { securitySettings } from './secondFactors'

const DAY = 86_400

/** What the user may change of the settings; the rest follows from the account. */
const choicesOf = perAccount(() => ({
  lang_code: 'en',
  timezone: 'Europe/London',
  settings_lock: false,
  settings_lock_expiration: 0,
  notification_flags: {},
}))

function settingsOf(account: Account) {
  const { tier } = profileOf(account)
  const isVerified = tier > 0
  return {
    account_id: account.id,
    username: account.username,
    email: account.email,
    iiban: account.id,
    country: account.country,
    tier,
    is_vip: false,
    trade_futures: true,
    ...choicesOf(account),
    ...securitySettings(account),
    kyc_flags: { is_corporate: false, tier4_open: false, incomplete_verify: !isVerified },
    verification_flags: {
      has_phone_verify: isVerified,
      need_phone_verify: false,
      has_id_verify: isVerified,
      need_id_verify: false,
      show_id_verify: false,
    },
    account_flags: {},
  }
}

/** How far somebody is verified, and since when they are a client. */
const DECIDED_BY_THE_EXCHANGE = /^(tier|created_time)/

const termsOf = perAccount(() => ({}))

const vendorIdOf = perAccount(() => ({ vendor_id: randomUUID() }))

export const accountRoutes = [
  signedIn(readSettings, ({ account }) => settingsOf(account)),

  signedIn(updateSettings, ({ account, body }) => {
    const choices = choicesOf(account)
    const isKnown = ([name]: [string, unknown]) => name === 'lang_code' || name === 'timezone'
    Object.assign(choices, Object.fromEntries(Object.entries(body).filter(isKnown)))
    return settingsOf(account)
  }),

  signedIn(updateSettingsLock, ({ account, exchange, body }) => {
    const days = Number(body.days ?? 7)
    if (!(days > 0)) throw invalidArgument('days', body.days)
    const settings_lock_expiration = Math.floor(exchange.seconds() + days * DAY)
    Object.assign(choicesOf(account), { settings_lock: true, settings_lock_expiration })
    return settingsOf(account)
  }),

  signedIn(removeSettingsLock, ({ account }) => {
    Object.assign(choicesOf(account), { settings_lock: false, settings_lock_expiration: 0 })
    return settingsOf(account)
  }),

  signedIn(getTermsOfService, ({ account }) => termsOf(account)),

  signedIn(updateTermsOfService, ({ account, body }) => Object.assign(termsOf(account), body)),

  signedIn(readProfile, ({ account }) => profileOf(account)),

  signedIn(updateProfile, ({ account, body }) => {
    const changes = Object.entries(body).filter(([name]) => !DECIDED_BY_THE_EXCHANGE.test(name))
    return Object.assign(profileOf(account), Object.fromEntries(changes))
  }),

  signedIn(getUserDeclaration, ({ account }) => declarationsOf(account)),

  // Whoever declares something is believed at once.
  signedIn(createUserDeclaration, ({ account, body }) => {
    const declared = Object.entries(body).map(([name, value]) => {
      const declaration = String(isRecord(value) ? value.selection : value)
      const status = declaration === 'enabled' ? 'approved' : 'user-rejected'
      return [name, { declaration, status }] as const
    })
    return Object.assign(declarationsOf(account), Object.fromEntries(declared))
  }),

  signedIn(getAccountStatus, () => ({ status: 'active' })),

  signedIn(getVendorId, ({ account }) => vendorIdOf(account)),
]
