/*
 * Collects facts about the device and the app when the module loads, and offers them in two
 * records: one keyed for events, the other derived from it under trait names. Only the unique id
 * is read later, on access. SegmentService.identifyUser falls back on the trait record.
 */
import { device } from '@veltra/platform/device'
import { getAppCountry, getPreferredLocales } from '@veltra/platform/locale'
import { getLanguageTag } from '../intl/locale'

/**
 * Gives 'en' when there is no preferred locale or the first has no language code.
 */
export const getDeviceLanguageCode = () => getPreferredLocales()[0]?.languageCode ?? 'en'

/** What every event tells of the device. */
export const DEFAULT_USER_DATA = {
  'Device Country': getAppCountry(),
  Locale: getLanguageTag(),
  'Device ID': device.deviceId,
  // Read from the keychain, which a start need not wait for.
  get 'Unique ID'() {
    return device.uniqueId
  },
  'Device Language': getDeviceLanguageCode(),
  'Device Model': device.model,
  'Application Version': device.version,
  'Build Number': device.buildNumber,
  'System Name': device.systemName,
  'System Version': device.systemVersion,
  'Low end device': device.isLowEnd,
  'Build ID': device.buildId,
  Emulator: String(device.isEmulator),
  $carrier: '',
}

/** The same values as traits of a user's profile. */
export const DEFAULT_USER_DATA_TRAIT_MAP = {
  deviceCountry: DEFAULT_USER_DATA['Device Country'],
  locale: DEFAULT_USER_DATA.Locale,
  deviceId: DEFAULT_USER_DATA['Device ID'],
  // Must stay a getter, since a plain property would read the id at load. Spreading the record
  // reads it too.
  get uniqueId() {
    return DEFAULT_USER_DATA['Unique ID']
  },
  deviceModel: DEFAULT_USER_DATA['Device Model'],
  applicationVersion: DEFAULT_USER_DATA['Application Version'],
  buildNumber: DEFAULT_USER_DATA['Build Number'],
  systemName: DEFAULT_USER_DATA['System Name'],
  systemVersion: DEFAULT_USER_DATA['System Version'],
  lowEndDevice: DEFAULT_USER_DATA['Low end device'],
  buildId: DEFAULT_USER_DATA['Build ID'],
  emulator: DEFAULT_USER_DATA.Emulator,
}
