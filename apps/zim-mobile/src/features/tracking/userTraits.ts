import { DEFAULT_USER_DATA, DEFAULT_USER_DATA_TRAIT_MAP } from '@veltra/app-shared/tracking'
import { runningCode } from '@veltra/platform/codeUpdates'

/** What every identification tells of the user's device. */
export const defaultUserTraits = () => ({
  ...DEFAULT_USER_DATA_TRAIT_MAP,
  otaVersion: `${runningCode.version}+${runningCode.buildNumber}`,
  ota: runningCode.isOverTheAir,
  deviceLanguage: DEFAULT_USER_DATA['Device Language'],
})
