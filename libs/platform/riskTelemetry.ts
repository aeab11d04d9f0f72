import { NativeModules } from 'react-native'

export interface RiskTelemetrySetup {
  clientId: string
  sessionKey: string
  environment: string
  enableBehaviorBiometrics: boolean
  enableClipboardTracking: boolean
  enableFieldTracking: boolean
}

/** What the native module of the fraud-risk service can do. Each call may fail. */
export interface RiskTelemetryKit {
  setupSDK: (setup: RiskTelemetrySetup) => Promise<unknown>
  updateOptions: (options: { flow: string }) => Promise<unknown>
  trackTextChange: (field: string, text: string) => Promise<unknown>
  trackFocusChange: (field: string, isFocused: boolean) => Promise<unknown>
  submitData: () => Promise<unknown>
}

/** "unavailable" in a build without the module, and in every browser. */
export const riskTelemetry: RiskTelemetryKit | 'unavailable' = NativeModules.RiskTelemetry ?? 'unavailable'
