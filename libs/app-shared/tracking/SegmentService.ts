/*
 * Fans analytics calls out to one client per configured write key. An event is merged with the
 * registered super properties and goes through callAll, which waits for all clients and reports
 * their failures in one exception. Options of an event ride inside its properties until the plugin
 * on each client lifts them out. Between calls the service remembers the user id, the locale, the
 * super properties and the start times of running events; resetUser clears only the id and the
 * super properties.
 */
import { buildConfig } from '@veltra/framework/buildConfig'
import {
  createAnalyticsClient,
  type AnalyticsClient,
  type AnalyticsPlugin,
  type AnalyticsStorage,
} from '@veltra/platform/analytics'
import { errorReporting } from '@veltra/platform/errorReporting'
import { openSyncStore } from '@veltra/platform/storage'
import { splitLocale } from '../intl/locale'
import { DEFAULT_USER_DATA_TRAIT_MAP } from './deviceData'

export type Properties = Record<string, unknown>

const openClientStorage = (): AnalyticsStorage => {
  const store = openSyncStore('segment')
  return {
    get: async key => {
      try {
        // A missing key reads as null and comes back as undefined, the same result as text that
        // can't be parsed.
        return JSON.parse(store.getItem(key) ?? 'null') ?? undefined
      } catch (error) {
        console.error(error)
      }
    },
    set: async (key, value) => {
      try {
        store.setItem(key, JSON.stringify(value))
      } catch (error) {
        console.error(error)
      }
    },
  }
}

/** Options of a single call travel among its properties; the service takes them beside those. */
const SpecificEventOptionsPlugin: AnalyticsPlugin = {
  execute: event => {
    const { options, ...properties } = event.properties ?? {}
    // The event is spread after the options, so an option can add a field but not replace one the
    // event already has.
    return { ...(options as object | undefined), ...event, properties }
  },
}

const createClients = () => {
  // Empty parts are dropped: 'a,,b' gives two clients, not three.
  const writeKeys = buildConfig.SEGMENT_APP_KEYS.split(',').filter(Boolean)
  return writeKeys.map(writeKey => {
    const client = createAnalyticsClient({
      writeKey,
      debug: false,
      trackAppLifecycleEvents: true,
      storePersistor: openClientStorage(),
    })
    client.add({ plugin: SpecificEventOptionsPlugin })
    return client
  })
}

/** Sends each call to every analytics client. A failed one is reported, and never fails the caller. */
export class SegmentService {
  private readonly timings = new Map<string, number>()
  private superProperties: Properties = {}
  private userId: string | undefined
  private locale: string | undefined

  constructor(private readonly segmentInstances: readonly AnalyticsClient[] = createClients()) {}

  /** The clients stand once the service does. */
  async awaitInit() {}

  async identifyUser(userId?: string, traits: Properties = DEFAULT_USER_DATA_TRAIT_MAP) {
    if (!this.hasClients()) return
    // A call without an id keeps the one known so far, so traits can be added without naming the
    // user again.
    this.userId = userId || this.userId
    await this.callAll(client => client.identify(this.userId, { ...traits }))
  }

  async alias(newId: string) {
    if (this.hasClients()) await this.callAll(client => client.alias(newId))
  }

  async trackEvent(name: string, properties?: Properties, options?: Properties) {
    if (!this.hasClients()) return
    // Later spreads win: an event's own property replaces a super property of the same name. The
    // options go in as one property, which SpecificEventOptionsPlugin takes out again.
    const all = { ...this.superProperties, ...properties, options }
    await this.callAll(client => client.track(name, all))
  }

  /** Bound, so that it can be handed on alone. */
  readonly screen = (name: string, properties?: Properties, options: Properties = {}) =>
    this.callAll(client => client.screen(name, { ...properties, options }))

  async resetUser() {
    if (!this.hasClients()) return
    this.userId = undefined
    this.superProperties = {}
    await this.callAll(client => client.reset())
  }

  /** Adds properties to every event that follows. */
  registerSuperProperties(properties: Properties) {
    if (this.hasClients()) this.superProperties = { ...this.superProperties, ...properties }
  }

  async setLocale(locale: string) {
    if (locale === this.locale) return
    this.locale = locale
    const [i18nLanguage, i18nRegion] = splitLocale(locale)
    // Passing these two traits replaces the default device traits for this call.
    await this.identifyUser(this.userId, { i18nLanguage, i18nRegion })
  }

  async flush() {
    if (this.hasClients()) await this.callAll(client => client.flush())
  }

  startEvent(name: string) {
    this.timings.set(name, Date.now())
  }

  /** Sends the event with the time since its start, when it was started. */
  async endEvent(name: string, properties?: Properties) {
    const start = this.timings.get(name)
    // Forgetting the start means that a second end of the same event carries no duration. Started
    // at 1000 and ended at 1450, the first gives 450, unless the caller passes its own $duration.
    this.timings.delete(name)
    const duration = start === undefined ? {} : { $duration: Date.now() - start }
    await this.trackEvent(name, { ...duration, ...properties })
  }

  private hasClients() {
    if (this.segmentInstances.length > 0) return true
    if (!buildConfig.E2E_MODE) {
      const message = 'Segment not initialized: make sure you added your keys correctly'
      errorReporting.captureException(new Error(message))
    }
    return false
  }

  private async callAll(call: (client: AnalyticsClient) => Promise<void>) {
    // The async wrapper turns a client's synchronous throw into a rejection, so the remaining
    // clients are still called. Positions in the report count from 0.
    const results = await Promise.allSettled(this.segmentInstances.map(async client => call(client)))
    const failures = results.flatMap((result, position) =>
      result.status === 'rejected' ? [{ position, reason: result.reason }] : [],
    )
    if (failures.length === 0) return
    const positions = failures.map(({ position }) => position).join(', ')
    const reasons = failures.map(({ reason }) => String(reason)).join('\n')
    errorReporting.captureException(
      new Error(
        `Segment call to 'identifyUser' failed at call number ${positions} with the following messages:\n${reasons}`,
      ),
    )
  }
}

export const segmentService = new SegmentService()
