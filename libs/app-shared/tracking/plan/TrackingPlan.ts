/*
 * Takes planned events from the caller to the analytics client. wrappedTrack queues an event until
 * configure has run, then adds its origin in words, checks it against its schema outside
 * production, and sends it through the client method that fits. The caller waits for that sending
 * only up to a time limit. Until a client is configured, a console client stands in, which
 * identify reaches directly because it doesn't queue. Configuration, client and queue are shared
 * state that resetConfiguration puts back to the start.
 */
import type { Properties } from '../SegmentService'
import { propsWithHumanReadableSegmentation, type EventOrigin } from './readableSegmentation'
import type { EventSchema } from './validateEventAgainstSchema'

type Environment = 'test' | 'development' | 'production'
type Options = Readonly<Record<string, unknown>>

/** Where the planned events go. A client without `page` or `screen` gets those events through `track`. */
export interface PlanClient {
  track(event: string, properties: Properties, options: Options): Promise<unknown>
  identify(userId: string | undefined, traits: Properties, options: Options): Promise<unknown>
  page?(category: undefined, name: string, properties: Properties, options: Options): Promise<unknown>
  screen?(name: string, properties: Properties, options: Options): Promise<unknown>
}

export interface PlanConfig extends EventOrigin {
  /** Events are checked against their schemas outside production. */
  environment: Environment
  /** Called in place of sending an event that its schema refuses. */
  onViolation: (event: string, errors: readonly unknown[], environment: Environment) => unknown
  /** Go with every call; its own win. */
  options: Options
  /** How many milliseconds a caller waits at most for the analytics client. */
  alwaysResolveTimeout?: number
}

export interface PlanRules {
  rules: readonly { jsonSchema: EventSchema }[]
}

/**
 * Name and version travel in the context of each event sent. The schema getter is called anew for
 * each event that is checked.
 */
interface PlanDescription {
  pkgName: string
  pkgVersion: string
  getSchema: () => Promise<PlanRules>
}

/**
 * Applies when the configuration gives no alwaysResolveTimeout; a configured 0 is kept.
 */
const LONGEST_WAIT_IN_MS = 50

export const defaultValidationErrorHandler: PlanConfig['onViolation'] = (event, errors, environment) => {
  const report = JSON.stringify(
    {
      type: 'Typewriter JSON Schema Validation Error',
      description: `You made an analytics call (${event}) using Typewriter that doesn't match the Tracking Plan spec.`,
      errors,
    },
    undefined,
    2,
  )
  // Thrown inside wrappedTrack, this rejects the caller's promise, so a test fails on a bad event.
  // Elsewhere the report is only logged.
  if (environment === 'test') throw new Error(report)
  console.error(report)
}

export const initialConfig: PlanConfig = {
  environment: 'development',
  segmentation: { channel: 0, device: 0, product: 0, feature: 0 },
  onViolation: defaultValidationErrorHandler,
  options: {},
}

const tellConsole = async (event: string, properties: Properties) =>
  console.info(
    `Would send the event "${event}" with the properties: ${JSON.stringify(properties)}, but no analytics client was configured.`,
  )

const consoleClient: PlanClient = {
  track: tellConsole,
  identify: (_userId, traits) => tellConsole('Identify', traits),
  page: (_category, _name, properties) => tellConsole('Page Viewed', properties),
  screen: (_name, properties) => tellConsole('Screen Viewed', properties),
}

/** The road of every planned event. Those that come before the plan is configured wait for it. */
export class TrackingPlan {
  private isConfigured = false
  private preConfiguredBuffer: (() => Promise<unknown>)[] = []
  private analyticsInstance = consoleClient
  private config = initialConfig

  constructor(private readonly description: PlanDescription) {}

  async configure(client: PlanClient, config: Partial<PlanConfig>) {
    this.analyticsInstance = client
    this.updateConfig(config)
    // Must be set before the replays, which go through wrappedTrack again and would otherwise put
    // themselves back in the queue.
    this.isConfigured = true
    await Promise.all(this.preConfiguredBuffer.map(replay => replay()))
    this.preConfiguredBuffer = []
  }

  updateConfig(config: Partial<PlanConfig>) {
    // The merge is shallow: new options or a new segmentation replace the old object whole.
    this.config = { ...this.config, ...config }
  }

  resetConfiguration() {
    this.isConfigured = false
    // Events still waiting are dropped, not sent.
    this.preConfiguredBuffer = []
    this.analyticsInstance = consoleClient
    this.config = initialConfig
  }

  identify(userId: string | undefined, traits: Properties, options: Options = {}) {
    return this.analyticsInstance.identify(userId, traits, options)
  }

  async wrappedTrack(event: string, properties: Properties, options: Options = {}): Promise<unknown> {
    if (!this.isConfigured) {
      this.preConfiguredBuffer.push(() =>
        this.wrappedTrack(event, properties, { ...options, timestamp: new Date() }),
      )
      // The caller gets its answer at once and learns nothing of the later replay.
      return undefined
    }
    const { environment, onViolation, options: commonOptions } = this.config
    // Origin functions are asked here, so a queued event gets the origin that holds at its replay.
    // A segmentation value missing from its table throws, in production too.
    const sent = propsWithHumanReadableSegmentation(properties, this.config)
    if (environment !== 'production') {
      // The check comes after the conversion because the schemas list the names of segmentation
      // values, not their numbers.
      const errors = await this.findViolations(event, sent)
      // The handler's result becomes the caller's, and the event is not sent.
      if (errors.length > 0) return onViolation(event, errors, environment)
    }
    // Options of the call win over the common ones, but a context given there replaces the common
    // context whole.
    const callOptions = this.withLibraryContext({ ...commonOptions, ...options })
    return this.resolveAfterTimeout(this.send(event, sent, callOptions))
  }

  async getNormalizedSchema(event: string): Promise<EventSchema> {
    const { rules } = await this.description.getSchema()
    // Ids hold underscores for spaces: 'Screen Viewed' finds the rule 'Screen_Viewed'. For an
    // event without a rule, each field of the result is undefined.
    const rule = rules.find(({ jsonSchema }) => jsonSchema.$id === event.replaceAll(' ', '_'))
    const { $id, $schema, properties, required, type } = rule?.jsonSchema ?? {}
    return { $id, $schema, properties, required, type }
  }

  /** Nobody waits long for analytics; the client goes on by itself. */
  resolveAfterTimeout<Result>(completion: Promise<Result>): Promise<Result | undefined> {
    const { alwaysResolveTimeout = LONGEST_WAIT_IN_MS } = this.config
    const timeout = new Promise<undefined>(resolve => setTimeout(resolve, alwaysResolveTimeout, undefined))
    // Losing the race doesn't cancel the sending. A failure within the limit, 50 ms by default,
    // still reaches the caller; a later one is swallowed by the race.
    return Promise.race([completion, timeout])
  }

  private async findViolations(event: string, properties: Properties) {
    const schema = await this.getNormalizedSchema(event)
    // Loaded on demand, so that production, which skips the check, doesn't load the validator
    // here.
    const { validateEventAgainstSchema } = await import('./validateEventAgainstSchema')
    return validateEventAgainstSchema(properties, schema)
  }

  private withLibraryContext(options: Options): Options {
    const { pkgName: name, pkgVersion: version } = this.description
    // The library is written last and wins over one in the caller's context, whose other fields
    // stay.
    return {
      ...options,
      context: { ...(options.context as Options | undefined), library: { name, version } },
    }
  }

  private send(event: string, properties: Properties, options: Options) {
    const { analyticsInstance: client } = this
    // Page and screen calls take the name as an argument of its own, so it leaves the properties.
    // The fallback to track sends them whole, name included.
    const { name, ...others } = properties
    if (event === 'Page Viewed' && client.page) return client.page(undefined, String(name), others, options)
    if (event === 'Screen Viewed' && client.screen) return client.screen(String(name), others, options)
    return client.track(event, properties, options)
  }
}
