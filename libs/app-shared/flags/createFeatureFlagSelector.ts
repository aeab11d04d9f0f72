import { moduleManager, type FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { RootState, Selector } from '@veltra/framework/state'

/** What the flags of a table are worth: `{ autoEarnEnabled: boolean }`. */
export type FlagValues<Flags extends Record<string, FeatureFlagEntry>> = {
  [Name in keyof Flags]: {
    boolean: boolean
    number: number
    string: string
    object: Flags[Name]['defaultValue']
  }[Flags[Name]['type']]
}

/**
 * Every flag with the type of its value. A package adds its table, so that a wrong flag name does not compile:
 *
 *   declare module '@veltra/app-shared/flags/createFeatureFlagSelector' {
 *     interface FeatureFlags extends FlagValues<typeof earnFlags> {}
 *   }
 */
export interface FeatureFlags {}

type FlagEntries = Readonly<Record<string, FeatureFlagEntry>>

/** The flags that all packages declare, by name. */
export const getFeatureFlagConfigs = (): FlagEntries =>
  Object.assign({}, ...moduleManager.getValuesForAllModules('featureFlags'))

/** The flags whose values are variants of an experiment. */
export const getExperimentConfigs = () => moduleManager.getValuesForAllModules('experiments').flat()

let entries: FlagEntries = {}

const getDefaultValue = (name: string) => {
  // Selectors run often, packages are defined once: gather again only when a name is new.
  if (!(name in entries)) entries = getFeatureFlagConfigs()
  return entries[name]?.defaultValue
}

/** The flag's stored value, also when that is false, empty or null; the declared default while none is stored. */
export const createFeatureFlagSelector = <Name extends keyof FeatureFlags & string>(
  name: Name,
): Selector<FeatureFlags[Name]> => {
  const select = ({ appShared: { featureFlags } }: RootState) => {
    const stored = featureFlags?.[name]
    return stored === undefined ? getDefaultValue(name) : stored
  }
  return select as Selector<FeatureFlags[Name]>
}
