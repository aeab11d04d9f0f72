import { config } from '../../config'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { FlagValues } from '../createFeatureFlagSelector'

export const ordersFlags = {
  defaultOrderTypeExperiment: {
    type: 'string',
    defaultValue: 'NOT_IN_EXPERIMENT',
    alias: 'startingJourneyMinified',
  },
  canadaAcquisitionLimit: { type: 'boolean', defaultValue: false, alias: 'includesUniversityDreams' },
  showReduceOnlyWarning: {
    type: 'object',
    defaultValue: config.showReduceOnlyWarning,
    alias: 'reduceSoMuch',
  },
} satisfies Record<string, FeatureFlagEntry>

declare module '../createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof ordersFlags> {}
}
