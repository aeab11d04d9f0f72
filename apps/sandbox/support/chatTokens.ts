/*
 * Makes and reads the signed tokens by which the support chat recognises an account. A token is a
 * header, claims and an HMAC-SHA256 signature, each in base64url and joined by dots; the signature
 * covers the first two parts.
 */
import { createHmac, timingSafeEqual } from 'node:crypto'
import type { Account } from '../accounts/demoAccounts'
import { namesOf } from '../accounts/profile'

const SECRET = 'sandbox'
const LIFE_IN_SECONDS = 3600

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url')
const sign = (text: string) => createHmac('sha256', SECRET).update(text).digest('base64url')

/** Tells the support desk who a user is. */
export function createChatToken(account: Account, seconds: number): string {
  const issued = Math.floor(seconds)
  const claims = {
    scope: 'user',
    external_id: account.id,
    name: namesOf(account).firstName,
    iat: issued,
    exp: issued + LIFE_IN_SECONDS,
  }
  const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`
  return `${content}.${sign(content)}`
}

/** The account's id, if the token is genuine and still counts. */
export function readChatToken(token: string, seconds: number): string | undefined {
  const [header = '', claims = '', signature = ''] = token.split('.')
  const [given, expected] = [Buffer.from(signature), Buffer.from(sign(`${header}.${claims}`))]
  // `timingSafeEqual` throws on buffers of unequal length, so the lengths are compared first. The
  // claims are parsed only once the signature fits.
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined
  const { external_id: id, exp } = JSON.parse(Buffer.from(claims, 'base64url').toString())
  // A token issued at 1000 has `exp` 4600: it counts at 4599 but no longer at 4600.
  return exp > seconds ? id : undefined
}
