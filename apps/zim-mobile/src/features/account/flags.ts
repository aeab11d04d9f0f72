import { config } from '@veltra/app-shared/config'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'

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
