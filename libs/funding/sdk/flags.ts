import { useSyncExternalStore } from 'react'
import { launchDarklyService } from '@veltra/app-shared/flags/LaunchDarklyService'
import type { FundingMode } from '../fundingMode'
import { getMethodConfig } from '../methods/methodRecord'
import type { FundingMethodsConfig } from '../methods/types'

/** The remote flags that are for funding alone. */
export interface FundingFlags {
  fundingMethodsConfig?: FundingMethodsConfig
  /** The exchange chooses itself how money gets to a bank. */
  enableWithdrawalOrchestration?: boolean
  /** A fee that was shown holds until the withdrawal is sent. */
  enableFeePinning?: boolean
  /** Warnings come from the content service, not from the configuration of the methods. */
  enableNetworkWarningsFromSanity?: boolean
}

const NONE: FundingFlags = {}
const flags$ = launchDarklyService.getSecondaryLDProjectFlags$('funding')

let flags = NONE
const subscribe = (onChange: () => void) => {
  const subscription = flags$.subscribe(latest => {
    flags = latest ?? NONE
    onChange()
  })
  return () => subscription.unsubscribe()
}

/** What isn't known, or never comes, counts as switched off. */
export const useFundingSDKFeatureFlagTyped = <Name extends keyof FundingFlags>(name: Name) =>
  useSyncExternalStore(subscribe, () => flags[name])
export { useFundingSDKFeatureFlagTyped as useFundingSDKFeatureFlag }

interface Choice {
  mode: FundingMode
  asset: string
  method: string
}

export const useFundingSDKMethodConfig = (choice: Choice) =>
  getMethodConfig(useFundingSDKFeatureFlagTyped('fundingMethodsConfig'), choice)
