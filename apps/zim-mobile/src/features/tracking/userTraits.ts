import { DEFAULT_USER_DATA, DEFAULT_USER_DATA_TRAIT_MAP } from '@veltra/app-shared/tracking'

/** What every identification tells of the user's device. */
export const defaultUserTraits = () => ({
  ...DEFAULT_USER_DATA_TRAIT_MAP,
  // The running scripts are always those that were installed.
  otaVersion: `${DEFAULT_USER_DATA['Application Version']}+${DEFAULT_USER_DATA['Build Number']}`,
  ota: false,
  deviceLanguage: DEFAULT_USER_DATA['Device Language'],
})
