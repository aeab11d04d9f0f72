import { logService } from './serviceLog'

export type FlagUserContext = { kind: 'user'; key: string; anonymous: boolean } & Record<string, unknown>
export type RemoteFlagsConfig = {
  mobileKey: string
  enableAutoEnvAttributes: boolean
  secondaryMobileKeys: Record<string, string>
}
export type FlagValues = Record<string, unknown>
export const MAIN_PROJECT = 'main'

/** The remote flags of the main project and of the secondary ones that the build names. */
export const createRemoteFlagsClient = () => {
  let isConfigured = false
  const values: Record<string, FlagValues> = {}
  const read = <Value>(key: string, fallback: Value, isRight: (value: unknown) => value is Value) => {
    const value = values[MAIN_PROJECT]?.[key]
    return isRight(value) ? value : fallback
  }
  return {
    isInitialized: async () => isConfigured,
    configure: async (_config: RemoteFlagsConfig, _context: FlagUserContext) => {
      isConfigured = true
    },
    identify: async (_context: FlagUserContext) => undefined,
    close: async () => {
      isConfigured = false
    },
    boolVariation: async (key: string, fallback: boolean) =>
      read(key, fallback, value => typeof value === 'boolean'),
    numberVariation: async (key: string, fallback: number) =>
      read(key, fallback, value => typeof value === 'number'),
    stringVariation: async (key: string, fallback: string) =>
      read(key, fallback, value => typeof value === 'string'),
    jsonVariation: async (key: string, fallback: object) =>
      read(key, fallback, value => typeof value === 'object' && value !== null),
    allFlags: async (project = MAIN_PROJECT): Promise<FlagValues> => values[project] ?? {},
    registerAllFlagsListener: (_name: string, _listener: () => void, _project = MAIN_PROJECT) => undefined,
    track: async (event: string, data?: unknown, metricValue?: number) =>
      logService('remoteFlags', 'track', { event, data, metricValue }),
  }
}

export type RemoteFlagsClient = ReturnType<typeof createRemoteFlagsClient>
