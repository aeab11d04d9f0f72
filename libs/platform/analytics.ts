import { createAnalyticsSink } from './analyticsSink'
import { logService } from './serviceLog'

type Properties = Record<string, unknown>

export type AnalyticsEvent = {
  type: string
  event?: string
  userId?: string
  properties?: Properties
  /** When it happened; the client fills in the present moment. */
  timestamp?: Date
}
export type AnalyticsPlugin = { execute: (event: AnalyticsEvent) => AnalyticsEvent | undefined }

export type AnalyticsStorage = {
  get: (key: string) => Promise<unknown>
  set: (key: string, value: unknown) => Promise<void>
}

export type AnalyticsSettings = {
  writeKey: string
  debug: boolean
  trackAppLifecycleEvents: boolean
  storePersistor: AnalyticsStorage
}

export type AnalyticsClient = {
  add: (options: { plugin: AnalyticsPlugin }) => void
  identify: (userId?: string, traits?: Properties) => Promise<void>
  alias: (newId: string) => Promise<void>
  track: (event: string, properties?: Properties) => Promise<void>
  screen: (name: string, properties?: Properties) => Promise<void>
  reset: () => Promise<void>
  flush: () => Promise<void>
}

const sink = createAnalyticsSink()

/** From now on events leave the device. */
export const startSendingAnalytics = sink.open

export const createAnalyticsClient = ({ writeKey }: AnalyticsSettings): AnalyticsClient => {
  const plugins: AnalyticsPlugin[] = []

  const send = async (event: AnalyticsEvent) => {
    let sent: AnalyticsEvent | undefined = event
    for (const plugin of plugins) sent = sent && plugin.execute(sent)
    if (!sent) return
    logService('analytics', sent.type, sent)
    sink.add({ timestamp: new Date(), ...sent, writeKey })
  }

  return {
    add: ({ plugin }) => void plugins.push(plugin),
    identify: (userId, traits) => send({ type: 'identify', userId, properties: traits }),
    alias: newId => send({ type: 'alias', userId: newId }),
    track: (event, properties) => send({ type: 'track', event, properties }),
    screen: (name, properties) => send({ type: 'screen', event: name, properties }),
    reset: () => send({ type: 'reset' }),
    flush: sink.flush,
  }
}
