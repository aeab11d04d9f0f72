import { config } from '../../config'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { FlagValues } from '../createFeatureFlagSelector'

export const accountFlags = {
  SHOW_LD_FLAGS: { type: 'boolean', defaultValue: false },
  enableSelfCertification: { type: 'boolean', defaultValue: config.enableSelfCertification },
  canadaRegulatoryEnabled: { type: 'boolean', defaultValue: false, alias: 'wireTemporaryDistance' },
  canadaSelfCertificationModalWithoutMargin: {
    type: 'boolean',
    defaultValue: false,
    alias: 'convertBindDragon',
  },
} satisfies Record<string, FeatureFlagEntry>

declare module '../createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof accountFlags> {}
}
