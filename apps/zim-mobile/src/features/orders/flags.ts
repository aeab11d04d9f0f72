import { config } from '@veltra/app-shared/config'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'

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
