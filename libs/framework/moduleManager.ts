import type { Effect } from './effects'

export interface FeatureFlagEntry<Value = unknown> {
  type: 'boolean' | 'number' | 'string' | 'object'
  defaultValue: Value
  /** The name under which the remote flag service knows the flag, when it is not its own. */
  alias?: string
}

export type TranslationTable = { [key: string]: string | TranslationTable }
export type Translations = Record<string, Record<string, TranslationTable>>

/** What the framework reads of every package. A package may hold further values of its own. */
export interface ModuleValues {
  reducers?: Record<string, (state: never, action: never) => object>
  effects?: readonly Effect[]
  /** Effects that the first screen can do without. Their code loads once that is drawn, and they hear what they missed. */
  laterEffects?: () => Promise<readonly Effect[]>
  translations?: Translations
  featureFlags?: Record<string, FeatureFlagEntry>
  experiments?: readonly string[]
}

/**
 * The configuration that each package takes. Packages add theirs, so that a wrong one does not compile:
 *
 *   declare module '@veltra/framework/moduleManager' {
 *     interface ModuleConfigurations {
 *       funding: { defaultDepositAddressesBlacklist: string[] }
 *     }
 *   }
 */
export interface ModuleConfigurations {}

type ConfigurationOf<Name extends string> = Name extends keyof ModuleConfigurations
  ? ModuleConfigurations[Name]
  : Record<string, never>

export const createModuleManager = () => {
  const configurations = new Map<string, object>()
  const readers = new Map<string, () => ModuleValues>()

  return {
    /** The factory runs on the first read of a value, so that a package may be configured after its definition. */
    defineModule<Name extends string, Values extends ModuleValues>(
      name: Name,
      factory: (configuration: ConfigurationOf<Name>) => Values,
    ) {
      let values: Values | undefined
      const read = () => (values ??= factory((configurations.get(name) ?? {}) as ConfigurationOf<Name>))
      readers.set(name, read)
      return <Key extends keyof Values>(key: Key): Values[Key] => read()[key]
    },

    configureModule<Name extends string>(name: Name, configuration: ConfigurationOf<Name>) {
      configurations.set(name, configuration)
    },

    /** In the order in which the packages were defined. */
    getValuesForAllModules<Key extends keyof ModuleValues>(key: Key): NonNullable<ModuleValues[Key]>[] {
      return [...readers.values()]
        .map(read => read()[key])
        .filter(value => value !== undefined) as NonNullable<ModuleValues[Key]>[]
    },
  }
}

export const moduleManager = createModuleManager()
