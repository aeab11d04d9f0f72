import { buildConfig } from '@veltra/framework/buildConfig'
import { runningCode } from '@veltra/platform/codeUpdates'
import { deviceIdentity } from '../deviceIdentity'
import { DEFAULT_USER_DATA } from '../tracking/deviceData'
import { launchDarklyService } from './LaunchDarklyService'

type Flags = Readonly<Record<string, unknown>>

/** What the account's profile and settings tell of the user. */
interface AccountRecord {
  country?: string | null
  province?: { name?: string } | null
  city?: string | null
  province_other?: string | null
  lang_code?: string | null
  timezone?: string | null
  tier?: number | string | null
  tier_bucket?: string | null
  tier_verifiable?: unknown
  tier_verified?: unknown
  usertype?: string | null
  access_flags?: Flags
  account_flags?: Flags
  tfa?: Flags
  /** Seconds since 1970. */
  created_time?: number | string | null
}

const toIsoTime = (seconds: AccountRecord['created_time']) => {
  const time = Number(seconds) * 1000
  return time ? new Date(time).toISOString() : null
}

interface AccountDetails {
  app: string
  appSemVer: string
  appBuild: string
  accountSettings?: AccountRecord
  accountProfile?: AccountRecord
}

/** The account as the flag rules of all Veltra apps know it. */
export const getUnifiedLDUserContextAttributes = ({
  app,
  appSemVer,
  appBuild,
  accountSettings,
  accountProfile,
}: AccountDetails) => {
  const account: AccountRecord = { ...accountSettings, ...accountProfile }
  return {
    '[unified]app': app,
    '[unified]appSemVer': appSemVer,
    '[unified]appBuild': appBuild,
    '[unified]account': {
      address: {
        country: account.country ?? null,
        city: account.city ?? null,
        province: account.province ?? null,
        province_other: account.province_other ?? null,
      },
      lang_code: account.lang_code ?? null,
      timezone: account.timezone ?? null,
      tier: account.tier ?? null,
      tier_bucket: account.tier_bucket ?? null,
      tier_verifiable: account.tier_verifiable ?? null,
      tier_verified: account.tier_verified ?? null,
      usertype: account.usertype ?? null,
      access_flags: { ...account.access_flags },
      account_flags: { ...account.account_flags },
      tfa: { ...account.tfa },
      created_time: toIsoTime(account.created_time),
    },
  }
}

/** Asks for the flags of the user or, when nobody is signed in, of the device. */
export const setupLaunchDarkly = (userId?: string, profile?: AccountRecord, extraAttributes?: object) => {
  const deviceCountry = DEFAULT_USER_DATA['Device Country']
  void launchDarklyService.setUserContext(userId ?? deviceIdentity.deviceId, {
    country: deviceCountry,
    'Account Country': profile?.country ?? deviceCountry,
    'Account Province': profile?.province?.name ?? null,
    'Account Created At': toIsoTime(profile?.created_time),
    Anonymous: !userId,
    'OTA Version': runningCode.version,
    OTA: runningCode.isOverTheAir,
    isE2E: buildConfig.E2E_MODE,
    ...(userId && { 'User ID': userId }),
    ...extraAttributes,
  })
}
