import type { Account } from '../accounts/demoAccounts'
import { creationOptions, newChallenge } from '../accounts/passkeys'
import {
  accessFlagsOf,
  challengeFor,
  checkFactor,
  checkStepUp,
  confirmFactor,
  createStepUp,
  securityOf,
  VARIANTS,
  type Factor,
  type Variant,
} from '../accounts/security'
import { createSecret } from '../accounts/totp'
import { invalidArgument } from '../http/Refusal'
import { readText } from '../http/read'
import { guarded, signedIn } from '../http/route'
import { Rejection } from '../Rejection'

const CODE_LENGTH = 6
const MOST_PASSKEYS = 5

const readVariant = (id: string): Variant => {
  const variant = VARIANTS.find(it => it === id)
  if (!variant) throw invalidArgument('id', id)
  return variant
}

/** A factor without what proves it. */
export const toFactorRecord = (factor: Factor) => ({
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
function beginSetup(account: Account, variant: Variant, { auth, step_up }: Record<string, unknown>) {
  checkStepUp(account, step_up)
  const { pending, factors } = securityOf(account)
  if (auth === 'google_auth_totp') {
    const secret = createSecret()
    pending.set(variant, { type: auth, secret })
    const label = encodeURIComponent(`Veltra:${account.username}`)
    return { type: auth, data: secret, setup_data: `otpauth://totp/${label}?secret=${secret}&issuer=Veltra` }
  }
  if (auth === 'webauthn') {
    const passkeys = factors[variant].filter(({ type }) => type === auth)
    if (passkeys.length >= MOST_PASSKEYS) throw new Rejection('Account:Too many passkeys')
    const challenge = newChallenge()
    pending.set(variant, { type: auth, secret: challenge })
    return { type: auth, challenge: creationOptions(challenge, { id: account.id, name: account.username }) }
  }
  if (auth !== 'password') throw invalidArgument('auth', auth)
  pending.set(variant, { type: auth, secret: '' })
  return { type: auth }
}

function findFactor(account: Account, variant: Variant, id: string): Factor {
  const factor = securityOf(account).factors[variant].find(it => it.id === id)
  if (!factor) throw invalidArgument('id', id)
  return factor
}

function removeFactors(account: Account, variant: Variant, removed: Factor[]): void {
  const { factors } = securityOf(account)
  factors[variant] = factors[variant].filter(factor => !removed.includes(factor))
  const [first] = factors[variant]
  if (first && !factors[variant].some(({ primary }) => primary)) first.primary = true
}

const single = '/account/settings/tfa/account/{id}'
const many = '/account/settings/mfa/{variant}'

export const secondFactorRoutes = [
  guarded('securitytfa').post('/account/step-up/{scope}', ({ account, params, body }) => {
    const variant = params.scope === 'bypass' ? 'secret' : 'main'
    checkFactor(account, { variant, code: body.otp, id: body.otp_id })
    return createStepUp(account)
  }),

  signedIn.post('/challenge/tfa/account/{id}', ({ account, params }) => {
    const variant = readVariant(params.id)
    const factors = securityOf(account).factors[variant]
    const type = factors.find(({ primary }) => primary)?.type ?? 'none'
    return { type, challenge: challengeFor(account, variant) }
  }),

  // One factor for each purpose

  signedIn.get(single, ({ account, params }) => {
    const [factor] = securityOf(account).factors[readVariant(params.id)]
    return factor ? toFactorRecord(factor) : { type: 'none' }
  }),

  guarded('securitytfa').post(single, ({ account, params, body }) => ({
    ...beginSetup(account, readVariant(params.id), body),
    params: { algo: 'sha1', otplen: CODE_LENGTH, interval: 30 },
  })),

  guarded('securitytfa').put(single, ({ account, params, body }) => {
    checkStepUp(account, body.step_up)
    const description = body.description === undefined ? undefined : readText(body, 'description')
    return toFactorRecord(confirmFactor(account, readVariant(params.id), body.code, description))
  }),

  signedIn.delete(single, ({ account, params, body }) => {
    checkStepUp(account, body.step_up)
    const variant = readVariant(params.id)
    removeFactors(account, variant, securityOf(account).factors[variant])
  }),

  signedIn.delete('/account/settings/tfa', ({ account }) => securityOf(account).pending.clear()),

  // Any number of factors

  signedIn.get('/account/settings/mfa', ({ account }) => {
    const { factors } = securityOf(account)
    return Object.fromEntries(VARIANTS.map(variant => [variant, factors[variant].map(toFactorRecord)]))
  }),

  signedIn.get(many, ({ account, params }) => ({
    challenge: challengeFor(account, readVariant(params.variant)),
  })),

  guarded('securitytfa').post(many, ({ account, params, body }) =>
    beginSetup(account, readVariant(params.variant), body),
  ),

  guarded('securitytfa').patch(`${many}/{id}`, ({ account, params, body }) => {
    checkStepUp(account, body.step_up)
    const variant = readVariant(params.variant)
    const factor = findFactor(account, variant, params.id)
    if (body.description !== undefined) factor.description = readText(body, 'description')
    if (body.primary !== true) return
    for (const other of securityOf(account).factors[variant]) other.primary = other === factor
  }),

  guarded('securitytfa').delete(`${many}/{id}`, ({ account, params, body }) => {
    checkStepUp(account, body.step_up)
    const variant = readVariant(params.variant)
    removeFactors(account, variant, [findFactor(account, variant, params.id)])
  }),
]

/** What the account's settings tell of its second factors. */
export function securitySettings(account: Account) {
  const { factors } = securityOf(account)
  const used = VARIANTS.flatMap(variant => {
    const factor = factors[variant].find(({ primary }) => primary)
    return factor ? [[variant, { type: factor.type }] as const] : []
  })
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
