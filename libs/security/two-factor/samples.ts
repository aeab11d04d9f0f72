// Part of the package's interface; the app's own screens don't use them.

import type {
  SignInSecondFactor,
  TwoFactorConfiguration,
  TwoFactorConfigurations,
  WebauthnChallenge,
} from '@veltra/api/operations/secondFactorRecords'

/** Answers of the exchange for accounts with typical combinations of second factors. */

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_'

/** A base64url text, the same for the same seed. */
const text = (seed: number, length: number) =>
  Array.from(
    { length },
    (_, index) => LETTERS[(seed * 31 + index * index * 11 + index * 5) % LETTERS.length],
  ).join('')

/**
 * The length of an id unless a sample gives its own. The id of `app(1)` begins with "fvV": the
 * places are 31, 47 and 85 % 64 = 21.
 */
const ID_LENGTH = 43

/**
 * Spread last in each builder, so a given field wins over the default. The merge is shallow: a
 * given `data` replaces the whole object.
 */
type Details = Partial<TwoFactorConfiguration>

const app = (seed: number, details: Details = {}): TwoFactorConfiguration => ({
  id: text(seed, ID_LENGTH),
  type: 'google_auth_totp',
  description: 'Authenticator App',
  primary: true,
  data: { otp_len: 6 },
  ...details,
})

const password = (seed: number, details: Details = {}): TwoFactorConfiguration => ({
  id: text(seed, ID_LENGTH),
  type: 'password',
  description: 'Static password',
  primary: false,
  ...details,
})

const yubikey = (seed: number, details: Details = {}): TwoFactorConfiguration => ({
  id: text(seed, ID_LENGTH),
  type: 'yubikey',
  description: 'Yubikey',
  primary: true,
  ...details,
})

/**
 * `credentialLength` is taken out of the details so that it doesn't end up in the record. The
 * credential id uses the next seed, so a key takes up two: `key(3, …)` uses 3 and 4.
 */
const key = (
  seed: number,
  transports: string[],
  { credentialLength = 86, ...details }: Details & { credentialLength?: number } = {},
): TwoFactorConfiguration => ({
  id: text(seed, ID_LENGTH),
  type: 'webauthn',
  description: 'YubiKey 5 Series with NFC',
  primary: true,
  data: {
    credential_id: text(seed + 1, credentialLength),
    transports,
    roaming: transports.join() !== 'internal',
  },
  ...details,
})

const ROAMING = ['nfc', 'usb']
const BROWSER = { description: 'Chrome V121.0.0.0 (Mac OS)', primary: false }

/**
 * One challenge covers all the keys among the options. Factors without a credential id add
 * nothing, and if none has one there is no challenge.
 */
const challengeFor = (seed: number, options: TwoFactorConfiguration[]): WebauthnChallenge | undefined => {
  const ids = options.flatMap(({ data }) => data?.credential_id ?? [])
  if (ids.length === 0) return undefined
  return {
    publicKey: {
      challenge: text(seed, 43),
      timeout: 180_000,
      rpId: 'veltra.com',
      allowCredentials: ids.map(id => ({ type: 'public-key', id })),
      userVerification: 'preferred',
      extensions: null,
    },
  }
}

const choice = (seed: number, options: TwoFactorConfiguration[]) => {
  const challenge = challengeFor(seed, options)
  // The spread leaves the `challenge` field out altogether instead of setting it to undefined.
  return { options, ...(challenge && { challenge }) }
}

const answer = <Result>(result: Result) => ({ result, errors: [] })

const signIn = (main: TwoFactorConfiguration[], secret?: TwoFactorConfiguration[]) => {
  const mainChoice = choice(31, main)
  // The type is that of the first primary factor, wherever it stands in the list, and `password`
  // if none is primary.
  const type = main.find(({ primary }) => primary)?.type ?? 'password'
  return answer<SignInSecondFactor>({
    type,
    ...(type === 'webauthn' && { challenge: mainChoice.challenge }),
    main: mainChoice,
    ...(secret && { secret: choice(32, secret) }),
  })
}

export const postGetTfaUsernamePasswordNoMFA = answer<SignInSecondFactor>({ type: 'none' })
export const postGetTfaUsernamePasswordAuthenticatorApp = signIn([app(1)])
/**
 * The password comes first but isn't primary, so the type is still `google_auth_totp`.
 */
export const postGetTfaUsernamePasswordAuthenticatorAppAndPassword = signIn([password(2), app(1)])
/**
 * The passkey isn't primary, so its challenge is found under `main` alone and not at the top of
 * the answer.
 */
export const postGetTfaUsernamePasswordAuthenticatorAppAndPasskey = signIn([
  app(1),
  key(3, ROAMING, { primary: false }),
])
export const postGetTfaUsernamePasswordAuthenticatorAppAndMasterKeyAuthenticatorApp = signIn(
  [app(1)],
  [app(5)],
)
export const postGetTfaUsernamePasswordAuthenticatorAppAndMasterKeyPassword = signIn(
  [app(1)],
  [password(6, { description: 'Password', primary: true })],
)
export const postGetTfaUsernamePasswordAuthenticatorAppAndMasterKeyYubikey = signIn([app(1)], [yubikey(7)])
/**
 * The master key here has no transports, which counts as roaming, since just a lone `internal`
 * doesn't.
 */
export const postGetTfaUsernamePasswordYubikeyAndAuthenticatorApp = signIn(
  [yubikey(8), app(1, { primary: false })],
  [key(9, [])],
)
export const postGetTfaUsernamePasswordPasskeyAndMasterKeyPasskey = signIn([key(3, ROAMING)], [key(9, [])])
/**
 * The roaming key is the one primary factor of `main`, so the type is `webauthn` and the challenge
 * stands both at the top and under `main`. It allows three credentials, those of seeds 3, 11 and
 * 13.
 */
export const postGetTfaUsernamePasswordMFA = signIn(
  [
    password(2),
    yubikey(8, { primary: false }),
    app(1, { primary: false }),
    key(3, ROAMING),
    key(11, ['internal'], { ...BROWSER, credentialLength: 43 }),
    key(13, ['hybrid', 'internal'], { ...BROWSER, credentialLength: 22 }),
  ],
  [key(9, [])],
)

/**
 * Factors for trading and funding are left empty in these samples.
 */
const list = (main: TwoFactorConfiguration[], secret: TwoFactorConfiguration[] = []) =>
  answer<TwoFactorConfigurations>({ main, secret, trade: [], funds: [] })

const HARDWARE_KEY = 'YubiKey Hardware Security Key'

export const listTwoFactorConfigurationsAllTfa = list([
  key(15, ROAMING, { id: text(15, 21), description: HARDWARE_KEY }),
  app(17, { id: text(17, 15), primary: false }),
  yubikey(18, { id: text(18, 21), primary: false }),
  password(19, { id: text(19, 38) }),
])
/**
 * One hardware key and four of the browser's make five, the number at which `MAX_PASSKEYS` stands.
 * The seeds go up by two because each key uses its own and the next.
 */
export const listTwoFactorConfigurationsFivePasskeys = list([
  key(15, ROAMING, { id: text(15, 21), description: HARDWARE_KEY }),
  ...[20, 22, 24, 26].map(seed =>
    key(seed, ['internal'], { ...BROWSER, id: text(seed, 21), credentialLength: 43 }),
  ),
])

/**
 * The samples below share these factor objects with the lists above, so changing one in a test
 * would change it in the others too.
 */
const { main: ALL } = listTwoFactorConfigurationsAllTfa.result
const { main: FIVE_PASSKEYS } = listTwoFactorConfigurationsFivePasskeys.result

export const listTwoFactorConfigurationsAuthenticatorAppMasterKey = list(ALL, [
  app(28, { id: text(28, 15), primary: false }),
])
/**
 * The one passkey is the master key; the sign-in still has all five.
 */
export const listTwoFactorConfigurationsOnePasskeyMasterKey = list(FIVE_PASSKEYS, [
  key(29, ROAMING, { id: text(29, 21), description: HARDWARE_KEY }),
])
export const listTwoFactorConfigurationsStaticPasswordMasterKey = list(ALL, [
  password(30, { id: text(30, 38) }),
])
