import { getAppState } from './appState'
import { buildEnvironment } from './buildEnvironment'
import { errorReporting } from './errorReporting'
import { logService } from './serviceLog'
import { openSyncStore } from './storage'

export type FlagUserContext = { kind: 'user'; key: string; anonymous: boolean } & Record<string, unknown>

export type RemoteFlagsConfig = {
  mobileKey: string
  enableAutoEnvAttributes: boolean
  /** Project name to mobile key. */
  secondaryMobileKeys: Record<string, string>
}

export type FlagValues = Readonly<Record<string, unknown>>
type Projects = Readonly<Record<string, FlagValues>>
type Listener = { project: string; onChange: () => void }

const MAIN_PROJECT = 'main'
const STORE_KEY = 'values'
const POLL_MS = 5_000
const LONGEST_START_MS = 2_000
const POLL_AFTER_FAILURE_MS = 30_000

/** Who sets flags by hand may leave gaps, which no reader of a list or a record expects. */
const dropGaps = (_key: string, value: unknown) =>
  Array.isArray(value) ? value.filter(item => item !== undefined) : (value ?? undefined)

const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds))

type Options = { address?: string; fetchFlags?: typeof fetch }

/**
 * Client of the remote flag service. It reads the values of all projects from the sandbox exchange, keeps them for a
 * start without network, and notices within seconds when somebody changes one. Without an address every flag has its
 * default.
 */
export const createRemoteFlagsClient = ({
  address = buildEnvironment.SANDBOX_URL,
  fetchFlags = fetch,
}: Options = {}) => {
  const store = openSyncStore('flags')
  const listeners = new Map<string, Listener>()
  let isConfigured = false
  let isKnown = !address
  let received = ''
  let projects: Projects = {}
  let timer: ReturnType<typeof setTimeout> | undefined

  const accept = (text: string) => {
    const next = JSON.parse(text, dropGaps) as Projects | undefined
    if (typeof next !== 'object') throw new TypeError('The flags are no record')
    const previous = projects
    const wasKnown = isKnown
    isKnown = true
    received = text
    projects = next
    listeners.forEach(({ project, onChange }) => {
      if (!wasKnown || JSON.stringify(previous[project]) !== JSON.stringify(next[project])) onChange()
    })
  }

  const restore = () => {
    try {
      const stored = store.getItem(STORE_KEY)
      if (stored) accept(stored)
    } catch (error) {
      errorReporting.captureException(error)
    }
  }

  const load = async () => {
    const response = await fetchFlags(`${address}/sandbox/flags`)
    if (!response.ok) throw new Error(`The flag service answered ${response.status}`)
    const text = await response.text()
    if (text === received) return
    accept(text)
    store.setItem(STORE_KEY, text)
  }

  const poll = async () => {
    let pause = POLL_MS
    // Nobody sees a flag change in an app that lies in the background.
    if (getAppState() === 'active') await load().catch(() => (pause = POLL_AFTER_FAILURE_MS))
    clearTimeout(timer)
    if (isConfigured) timer = setTimeout(poll, pause)
  }

  const read = async <Value>(key: string, fallback: Value, isValue: (value: unknown) => boolean) => {
    const value = projects[MAIN_PROJECT]?.[key]
    return isValue(value) ? (value as Value) : fallback
  }

  return {
    isInitialized: async () => isConfigured,
    /** False while the service has told nothing yet. All that one can read then are defaults. */
    areFlagsKnown: async () => isKnown,
    configure: async (_config: RemoteFlagsConfig, context: FlagUserContext) => {
      logService('remoteFlags', 'configure', { context })
      isConfigured = true
      if (!address) return
      restore()
      // Sending a request takes a browser milliseconds, which the first screen needs now.
      await wait(0)
      // A service that doesn't answer must not keep those waiting who need the flags.
      await Promise.race([poll(), wait(LONGEST_START_MS)])
    },
    identify: async (context: FlagUserContext) => logService('remoteFlags', 'identify', { context }),
    close: async () => {
      isConfigured = false
      clearTimeout(timer)
    },
    boolVariation: (key: string, fallback: boolean) =>
      read(key, fallback, value => typeof value === 'boolean'),
    numberVariation: (key: string, fallback: number) =>
      read(key, fallback, value => typeof value === 'number'),
    stringVariation: (key: string, fallback: string) =>
      read(key, fallback, value => typeof value === 'string'),
    jsonVariation: <Value extends object>(key: string, fallback: Value) =>
      read(
        key,
        fallback,
        value => typeof value === 'object' && Array.isArray(value) === Array.isArray(fallback),
      ),
    /** All flags of a project, by the keys of that project. */
    allFlags: async (project = MAIN_PROJECT): Promise<FlagValues> => projects[project] ?? {},
    /** Runs the listener after each change of a project's flags. A second one of the same name replaces the first. */
    registerAllFlagsListener: (name: string, onChange: () => void, project = MAIN_PROJECT) =>
      void listeners.set(name, { project, onChange }),
    track: async (event: string, data?: unknown, metricValue?: number) =>
      logService('remoteFlags', 'track', { event, data, metricValue }),
  }
}

export type RemoteFlagsClient = ReturnType<typeof createRemoteFlagsClient>
