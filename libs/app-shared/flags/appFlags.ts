import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { FlagValues } from './createFeatureFlagSelector'

export interface AppFlagAliases {
  appMinVersionFeatureFlagAlias?: string
  enabledLocalesAlias?: string
  euMandatoryDeviceApprovalFeatureFlagAlias?: string
  globalLanguagePreferenceAlias?: string
  languageSwitcherAlias?: string
  localisedSignUpAlias?: string
  phraseOverTheAirEnvAlias?: string
  accountSecurityScreenAlias?: string
}

/** The app decides under which names the remote flag service knows the flags. */
export const createAppFlags = (aliases: AppFlagAliases) =>
  ({
    appMinVersion: { type: 'string', defaultValue: '', alias: aliases.appMinVersionFeatureFlagAlias },
    enabledLocales: { type: 'string', defaultValue: 'en', alias: aliases.enabledLocalesAlias },
    euMandatoryDeviceApproval: {
      type: 'boolean',
      defaultValue: false,
      alias: aliases.euMandatoryDeviceApprovalFeatureFlagAlias,
    },
    globalLanguagePreference: {
      type: 'boolean',
      defaultValue: false,
      alias: aliases.globalLanguagePreferenceAlias,
    },
    languageSwitcher: { type: 'boolean', defaultValue: false, alias: aliases.languageSwitcherAlias },
    localisedSignUp: { type: 'boolean', defaultValue: false, alias: aliases.localisedSignUpAlias },
    phraseOverTheAirEnv: { type: 'string', defaultValue: 'off', alias: aliases.phraseOverTheAirEnvAlias },
    referralsOnboarding: { type: 'boolean', defaultValue: false },
    supportAuthWebview: { type: 'boolean', defaultValue: false },
    companionAppDataEnabled: { type: 'boolean', defaultValue: false },
    accountSecurityScreen: {
      type: 'boolean',
      defaultValue: false,
      alias: aliases.accountSecurityScreenAlias,
    },
  }) satisfies Record<string, FeatureFlagEntry>

declare module './createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<ReturnType<typeof createAppFlags>> {}
}
