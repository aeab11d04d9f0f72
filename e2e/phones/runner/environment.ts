import { PerformanceObserver, performance } from 'node:perf_hooks'
import type { EnvironmentContext, JestEnvironmentConfig } from '@jest/environment'
import { TestEnvironment } from 'jest-environment-node'
import { createSandbox, type Sandbox } from '../../../apps/sandbox/createSandbox'

type Callback = (...values: unknown[]) => void
type Timer = (callback: Callback, ...rest: unknown[]) => NodeJS.Immediate

/** Gives each file of tests a phone and an exchange of its own. */
export default class Phone extends TestEnvironment {
  private readonly platform: string
  private exchange?: Sandbox
  private isOff = false

  constructor(config: JestEnvironmentConfig, context: EnvironmentContext) {
    super(config, context)
    this.platform = config.projectConfig.haste.defaultPlatform ?? ''
  }

  override async setup() {
    await super.setup()
    this.exchange = await createSandbox({ seed: 'phone' })
    Object.assign(this.global, {
      exchange: this.exchange,
      performance,
      PerformanceObserver,
      setImmediate: this.untilOff(setImmediate as Timer),
      setInterval: this.untilOff(setInterval as unknown as Timer),
      setTimeout: this.untilOff(setTimeout as unknown as Timer),
    })
    Object.assign(this.global.process.env, {
      EXPO_OS: this.platform,
      EXPO_PUBLIC_SANDBOX_PORT: new URL(this.exchange.url).port,
    })
  }

  /** The app never ends by itself, and would go on into the next test. */
  private readonly untilOff =
    (start: Timer): Timer =>
    (callback, ...rest) =>
      start((...values) => this.isOff || callback(...values), ...rest).unref()

  override async teardown() {
    this.isOff = true
    await this.exchange?.close()
    await super.teardown()
  }
}
