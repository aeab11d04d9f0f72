import type { TfaMethod } from '@veltra/api/enumerations'
import type { CreateTfaResult, TwoFactorConfiguration } from '@veltra/api/operations/secondFactorRecords'

/** Methods that are set up and told of alike. */
export type TfaType = 'authenticatorApp' | 'securityKey'

const TYPES: Partial<Record<TfaMethod, TfaType>> = {
  google_auth_hotp: 'authenticatorApp',
  google_auth_totp: 'authenticatorApp',
  yubikey: 'securityKey',
  webauthn: 'securityKey',
}

export const getTfaTypeFromTfaMethod = (method: TfaMethod) => TYPES[method]

/** Whether the answer is a one-time code. */
export const isCodeMethod = (method?: TfaMethod) => !!method && TYPES[method] === 'authenticatorApp'

type Configuration = Pick<TwoFactorConfiguration, 'type'>

export const isAuthenticator = ({ type }: Configuration) => isCodeMethod(type)
export const isPasskey = ({ type }: Configuration) => type === 'webauthn'
export const isStaticPassword = ({ type }: Configuration) => type === 'password'
export const isYubikey = ({ type }: Configuration) => type === 'yubikey'

type TotpResult = Extract<CreateTfaResult, { type: 'google_auth_totp' }>

export const isGoogleAuthTotpResult = (result: CreateTfaResult): result is TotpResult =>
  result.type === 'google_auth_totp'

type Configurations = readonly Pick<TwoFactorConfiguration, 'id'>[]

/** Whether the chosen configuration is one of the master key's. */
export const isMasterKey = (masterKeys?: Configurations, id?: string) =>
  !!id && !!masterKeys?.some(masterKey => masterKey.id === id)

/** Whether there is another way to answer than the one that is asked for. */
export const canChangeMethod = (main: readonly Configuration[] = [], masterKeys: Configurations = []) => {
  const { size } = new Set(main.map(({ type }) => type))
  return size > 1 || (size > 0 && masterKeys.length > 0)
}
