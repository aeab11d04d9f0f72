import { MARGIN_BLOCKLIST } from '@veltra/app-shared/countryLists'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'

export const marginFlags = {
  MARGIN_BLOCKLIST: { type: 'object', defaultValue: MARGIN_BLOCKLIST },
  enableCanadaMarginShutdownBanner: { type: 'boolean', defaultValue: false, alias: 'palaceCandidateClass' },
} satisfies Record<string, FeatureFlagEntry>
