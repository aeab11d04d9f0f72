/*
 * Lets a signed-in user set up, confirm, list, rename and remove second factors, which are kept
 * separately for each variant: main, secret, trade and funds. Setting one up takes two requests:
 * beginSetup leaves an entry in the account's pending map, and confirmAccountTfa hands the user's
 * code to confirmFactor. Two sets of routes, one for a single factor and one for several, work on
 * the same lists. Where the account has a main factor, the routes that call checkStepUp need a
 * recent step-up from createStepUpToken first.
 */
import { TfaMethod, type TfaId } from '@veltra/api/enumerations'
import type { CreateTfaResult, TwoFactorConfiguration } from '@veltra/api/operations/secondFactorRecords'
import {
  cancelTfa,
  confirmAccountTfa,
  createAccountTfa,
  createTfaChallenge,
  createTwoFactorConfiguration,
  deleteAccountTfa,
  getAccountTfa,
  getTwoFactorConfigurations,
  listTwoFactorConfigurations,
  removeTwoFactorConfiguration,
  updateTwoFactorConfiguration,
} from '@veltra/api/operations/secondFactors'
import { createStepUpToken } from '@veltra/api/operations/stepUp'
import { CODE_LENGTH, createAuthenticator } from '../accounts/authenticator'
import type { Account } from '../accounts/demoAccounts'
import { creationOptions, newChallenge } from '../accounts/passkeys'
import {
  accessFlagsOf,
  challengeFor,
  checkFactor,
  confirmFactor,
  createStepUp,
  isSteppedUp,
  removeFactors,
  securityOf,
  VARIANTS,
  type Factor,
} from '../accounts/security'
import { invalidArgument } from '../http/Refusal'
import { readText } from '../http/read'
import { signedIn, type SignedInCall } from '../http/route'
import { Rejection } from '../Rejection'

/**
 * Counted for each variant on its own, not for the account as a whole.
 */
const MOST_PASSKEYS = 5

/**
 * Turns text from the path into one of the known variants. The other functions index factors with
 * the result, so anything unknown has to be refused here.
 */
const readVariant = (id: string): TfaId => {
  const variant = VARIANTS.find(it => it === id)
  if (!variant) throw invalidArgument('id', id)
  return variant
}

/** Whoever has a second factor confirms with it before any of them changes. */
function checkStepUp({ account, exchange, body }: SignedInCall): void {
  // Without a main factor there is nothing to confirm with, and demanding a step-up would make it
  // impossible to set up the first one.
  if (securityOf(account).factors.main.length === 0) return
  if (!isSteppedUp(account, body.step_up, exchange.seconds())) {
    throw new Rejection('General:Step-up authentication required')
  }
}

/** A factor without what proves it. */
export const toFactorRecord = (factor: Factor): TwoFactorConfiguration => ({
  id: factor.id,
  type: factor.type,
  description: factor.description,
  primary: factor.primary,
  ...(factor.type === 'google_auth_totp' && { data: { otp_len: CODE_LENGTH } }),
  ...(factor.type === 'webauthn' && {
    data: {
      credential_id: factor.passkey.credentialId,
      transports: factor.passkey.transports,
      roaming: !factor.passkey.transports.every(transport => transport === 'internal'),
    },
  }),
})

/** Begins to set up a factor and gives what the user's app or device needs for it. */
function beginSetup(
  call: SignedInCall,
  variant: TfaId,
  replacesPrimary: boolean,
): CreateTfaResult & { data?: string; setup_data?: string } {
  // Comes first, so that a refused call doesn't disturb a setup that is already pending.
  checkStepUp(call)
  const { account, body } = call
  const { auth } = body
  const { pending, factors } = securityOf(account)
  if (auth === 'google_auth_totp') {
    const app = createAuthenticator(account.username)
    // There is one pending entry for each variant, so beginning again replaces the earlier setup,
    // and codes from the earlier app no longer fit.
    pending.set(variant, { type: auth, app, replacesPrimary })
    // Taken from the authenticator that was just stored, so the user's app is told the same digits
    // and interval that the pending one has.
    const params = { algo: 'sha1', otplen: app.digits, interval: app.period }
    return { type: auth, data: app.secret.base32, setup_data: app.toString(), params }
  }
  if (auth !== 'webauthn') throw invalidArgument('auth', auth)
  // Only passkeys already in the list count, not a pending one. With four a fifth may begin; with
  // five the call is refused.
  const passkeys = factors[variant].filter(({ type }) => type === auth)
  if (passkeys.length >= MOST_PASSKEYS) throw new Rejection('Account:Too many passkeys')
  const challenge = newChallenge()
  // The challenge kept here must be the one sent to the device, since the device's answer is made
  // for that challenge.
  pending.set(variant, { type: auth, challenge, replacesPrimary })
  return { type: auth, challenge: creationOptions(challenge, { id: account.id, name: account.username }) }
}

/**
 * Searches one variant only: the id of a trade factor is refused when asked for under funds.
 */
function findFactor(account: Account, variant: TfaId, id: string): Factor {
  const factor = securityOf(account).factors[variant].find(it => it.id === id)
  if (!factor) throw invalidArgument('id', id)
  return factor
}

export const secondFactorRoutes = [
  signedIn(createStepUpToken, ({ account, exchange, params, body }) => {
    // Only the scope 'bypass' asks for the master key. Any other scope asks for a main factor.
    const variant = params.scope === 'bypass' ? 'secret' : 'main'
    checkFactor(account, { variant, code: body.otp, id: body.otp_id })
    return createStepUp(account, exchange.seconds())
  }),

  signedIn(createTfaChallenge, ({ account, params }) => {
    const variant = readVariant(params.id)
    const factors = securityOf(account).factors[variant]
    // The primary factor decides the type, and without one the answer is TfaMethod.None.
    const type = factors.find(({ primary }) => primary)?.type ?? TfaMethod.None
    return { type, challenge: challengeFor(account, variant) }
  }),

  // One factor for each purpose

  signedIn(getAccountTfa, ({ account, params }) => {
    // This form of the answer has room for one factor, so it shows the first in the list.
    const [factor] = securityOf(account).factors[readVariant(params.id)]
    return factor ? toFactorRecord(factor) : { type: 'none' }
  }),

  signedIn(createAccountTfa, call => beginSetup(call, readVariant(call.params.id), true)),

  signedIn(confirmAccountTfa, call => {
    checkStepUp(call)
    const { account, params, body } = call
    // Leaves undefined as it is, so that confirmFactor can tell no description from one that was
    // given.
    const description = body.description === undefined ? undefined : readText(body, 'description')
    confirmFactor(account, readVariant(params.id), body.code, description)
  }),

  signedIn(deleteAccountTfa, call => {
    checkStepUp(call)
    const variant = readVariant(call.params.id)
    // Takes away the variant's whole list at once, not just the factor that getAccountTfa shows.
    removeFactors(call.account, variant, securityOf(call.account).factors[variant])
  }),

  signedIn(cancelTfa, ({ account }) => securityOf(account).pending.clear()),

  // Any number of factors

  signedIn(listTwoFactorConfigurations, ({ account }) => {
    const { main, secret, trade, funds } = securityOf(account).factors
    return {
      main: main.map(toFactorRecord),
      secret: secret.map(toFactorRecord),
      trade: trade.map(toFactorRecord),
      funds: funds.map(toFactorRecord),
    }
  }),

  signedIn(getTwoFactorConfigurations, ({ account, params }) => ({
    challenge: challengeFor(account, readVariant(params.variant)),
  })),

  signedIn(createTwoFactorConfiguration, call => beginSetup(call, readVariant(call.params.variant), false)),

  signedIn(updateTwoFactorConfiguration, ({ account, params, body }) => {
    const factor = findFactor(account, readVariant(params.variant), params.id)
    // A request without a description leaves the old one in place.
    if (body.description !== undefined) factor.description = readText(body, 'description')
  }),

  signedIn(removeTwoFactorConfiguration, call => {
    checkStepUp(call)
    const { account, params } = call
    const variant = readVariant(params.variant)
    // Looked up before the check on the last factor, so an unknown id is reported as a bad
    // argument.
    const factor = findFactor(account, variant, params.id)
    // Only main is held to at least one factor here. The lists of the other variants may become
    // empty.
    if (variant === 'main' && securityOf(account).factors.main.length === 1) {
      throw new Rejection('Account:Last second factor')
    }
    removeFactors(account, variant, [factor])
  }),
]

/** What the account's settings tell of its second factors. */
export function securitySettings(account: Account) {
  const { factors } = securityOf(account)
  // A variant without a primary factor adds nothing, so tfa has keys only for those in use, for
  // example main with the type 'webauthn'.
  const used = VARIANTS.flatMap(variant => {
    const factor = factors[variant].find(({ primary }) => primary)
    return factor ? [[variant, { type: factor.type }] as const] : []
  })
  // A master key that is only a password sets has_master_key but not has_tfa_master_key, which
  // needs a secret factor of another type.
  return {
    has_tfa: factors.main.length > 0,
    has_tfa_trading: factors.trade.length > 0,
    has_tfa_funding: factors.funds.length > 0,
    has_master_key: factors.secret.length > 0,
    has_tfa_master_key: factors.secret.some(({ type }) => type !== 'password'),
    tfa: Object.fromEntries(used),
    access_flags: accessFlagsOf(account),
  }
}
