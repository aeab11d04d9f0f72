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
import { profileOf, readAnswers, TIERS } from '../accounts/profile'
import type { Exchange } from '../createExchange'
import { isRecord } from '../isRecord'
import { invalidArgument } from '../http/Refusal'
import { signedIn } from '../http/route'
import { findRegion } from './regions'
import { securitySettings } from './secondFactors'
import { tierFormsOf } from './tierForms'

const DAY = 86_400

/** What the user may change of the settings; the rest follows from the account. */
const choicesOf = perAccount(() => ({
  lang_code: 'en',
  timezone: 'Europe/London',
  settings_lock_expiration: 0,
  notification_flags: {},
}))

function settingsOf(account: Account, exchange: Exchange) {
  const { tier, tier_bucket, country } = profileOf(account)
  const isKnown = tier >= TIERS.incomplete
  const isProved = tier >= TIERS.intermediate
  return {
    account_id: account.id,
    username: account.username,
    email: account.email,
    iiban: account.id,
    country,
    tier,
    is_vip: false,
    trade_futures: true,
    ...choicesOf(account),
    settings_lock: choicesOf(account).settings_lock_expiration > exchange.seconds(),
    ...securitySettings(account),
    kyc_flags: {
      is_corporate: tierFormsOf(account).isCorporate,
      tier4_open: false,
      incomplete_verify: !isProved && exchange.verificationOf(account).hasFailed(),
      user_kyc_tier2_fiat_approved: tier_bucket === 'express',
    },
    verification_flags: {
      has_phone_verify: isKnown,
      need_phone_verify: false,
      has_id_verify: isProved,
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
  signedIn(readSettings, ({ account, exchange }) => settingsOf(account, exchange)),

  signedIn(updateSettings, ({ account, exchange, body }) => {
    const choices = choicesOf(account)
    const isKnown = ([name]: [string, unknown]) => name === 'lang_code' || name === 'timezone'
    Object.assign(choices, Object.fromEntries(Object.entries(body).filter(isKnown)))
    return settingsOf(account, exchange)
  }),

  signedIn(updateSettingsLock, ({ account, exchange, body }) => {
    const days = Number(body.days ?? 7)
    if (!(days > 0)) throw invalidArgument('days', body.days)
    choicesOf(account).settings_lock_expiration = Math.floor(exchange.seconds() + days * DAY)
    return settingsOf(account, exchange)
  }),

  signedIn(removeSettingsLock, ({ account, exchange }) => {
    choicesOf(account).settings_lock_expiration = 0
    return settingsOf(account, exchange)
  }),

  signedIn(getTermsOfService, ({ account }) => termsOf(account)),

  signedIn(updateTermsOfService, ({ account, body }) => Object.assign(termsOf(account), body)),

  signedIn(readProfile, ({ account }) => profileOf(account)),

  signedIn(updateProfile, ({ account, exchange, body }) => {
    const { funding, province, ...told } = body as Record<string, unknown>
    if (isRecord(province)) throw invalidArgument('province')
    const { kept, ...government } = readAnswers(told)
    const changes = Object.entries(kept).filter(([name]) => !DECIDED_BY_THE_EXCHANGE.test(name))
    const profile = Object.assign(profileOf(account), Object.fromEntries(changes))
    if (province !== undefined) profile.province = findRegion(profile.country, province)
    // Less is told when only the country changes, and more later where the first answers weren't enough.
    if ((told.first_name && told.address1) || government.ssn) {
      const isQuick = funding === 'fiat' && government.lastDigits !== undefined
      exchange.verificationOf(account).introduce({ ...government, isQuick }, exchange.seconds())
    }
    return profile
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
