/*
 * Defines the feature flags for payments from banks, with the values that hold by default, and
 * adds their types to the app's FeatureFlags. Selectors can then read them by name with the right
 * type.
 */
import type { FlagValues } from '@veltra/app-shared/flags/createFeatureFlagSelector'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'

type Currencies = readonly string[]

const EURO = ['EUR']

/** What banks pay in each country, its own currency first. */
export const SUPPORTED_COUNTRIES: Readonly<Record<string, Currencies | undefined>> = {
  AT: EURO,
  BE: EURO,
  DE: EURO,
  EE: EURO,
  ES: EURO,
  FI: EURO,
  FR: EURO,
  GB: ['GBP'],
  IE: EURO,
  IT: EURO,
  LT: EURO,
  LV: EURO,
  NL: EURO,
  PT: EURO,
  US: ['USD'],
}

/** Ids of banks that aren't offered. */
const NO_BLOCKED: { blockList: readonly string[] } = { blockList: [] }

/**
 * `satisfies` checks the entries yet keeps their exact keys and types, from which FlagValues
 * derives the interface below. A flag added here is typed there without further work.
 */
export const plaidFlags = {
  plaidPaymentInitiationSupportedCountries: { type: 'object', defaultValue: SUPPORTED_COUNTRIES },
  plaidPaymentInitiationBlockList: {
    type: 'object',
    defaultValue: NO_BLOCKED,
    alias: 'valueTemperatureGreat',
  },
  plaidSepaInstantEnabled: { type: 'boolean', defaultValue: false, alias: 'herniatedPolywog' },
} satisfies Record<string, FeatureFlagEntry>

declare module '@veltra/app-shared/flags/createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof plaidFlags> {}
}
