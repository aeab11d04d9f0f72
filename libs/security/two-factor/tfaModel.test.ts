/*
 * Checks the small functions that decide how second factors are named, set up and offered. They
 * are called directly with plain values, without rendering or mocks.
 */
import { expect, it } from 'vitest'
import type { CreateTfaResult } from '@veltra/api/operations/secondFactorRecords'
import { getNextTfaRoute } from './getNextTfaRoute'
import { generatePasskeyDescription, getPasskeyType } from './passkeyDescription'
import { canChangeMethod, isMasterKey } from './tfaMethods'
import { buildTOTPUri, getAuthenticatorRegistrationData } from './totpUri'

// The order of precedence shows where transports are mixed: `usb` and `hybrid` each win over
// `internal`.
it.each([
  [['internal', 'usb'], 'HardwareSecurityKey'],
  [['hybrid', 'internal'], 'CrossDevicePasskey'],
  [['internal'], 'DeviceBoundPasskey'],
  [[], 'Other'],
])('takes a passkey reached by %j for %s', (transports, type) => {
  expect(getPasskeyType(transports)).toBe(type)
  // A description is made for the cross-device and device-bound kinds only; the other two give
  // undefined.
  expect(generatePasskeyDescription(transports) === undefined).toBe(/Hardware|Other/.test(type))
})

const APP = {
  type: 'google_auth_totp',
  data: 'SECRET',
  params: { algo: 'sha1', otplen: 6, interval: 0 },
} satisfies CreateTfaResult

it('names the account to the authenticator app, and leaves out what the exchange leaves open', () => {
  const { qrCodeUri } = getAuthenticatorRegistrationData({ email: 'a b@c.d', createTfaResult: APP })
  expect(qrCodeUri).toMatch(/^otpauth:\/\/totp\/Veltra%20-%20Sign-in%20a%20b%40c\.d\?secret=SECRET&issuer=/)
  expect(qrCodeUri).toMatch(/&algorithm=SHA1&digits=6$/)
  expect(buildTOTPUri(APP)).toMatch(/^otpauth:\/\/totp\/Veltra%20-%20Sign-in\?/)
})

it('leads to the set-up of the same kind of method or of the other', () => {
  expect(getNextTfaRoute('google_auth_hotp', 'replace')).toBe('AppTfa')
  expect(getNextTfaRoute('yubikey', 'opposite')).toBe('AppTfa')
  // A password is neither an authenticator app nor a security key, so it leads nowhere.
  expect(getNextTfaRoute('password', 'replace')).toBeUndefined()
})

it('offers another method only where there is one', () => {
  const app = { type: 'google_auth_totp' } as const
  // Types are counted, not configurations: two apps make one type. A master key or a second type
  // makes the difference.
  expect(canChangeMethod([app, app])).toBe(false)
  expect(canChangeMethod([app], [{ id: 'master' }])).toBe(true)
  expect(canChangeMethod([app, { type: 'password' }])).toBe(true)
  expect(isMasterKey([{ id: 'master' }], undefined)).toBe(false)
})
