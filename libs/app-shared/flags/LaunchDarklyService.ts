import { BehaviorSubject, map, shareReplay, type Observable } from 'rxjs'
import { buildConfig } from '@veltra/framework/buildConfig'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import { device } from '@veltra/platform/device'
import { errorReporting } from '@veltra/platform/errorReporting'
import { isAndroid } from '@veltra/platform/os'
import {
  createRemoteFlagsClient,
  type FlagUserContext,
  type FlagValues,
  type RemoteFlagsClient,
} from '@veltra/platform/remoteFlags'
import type { ExperimentEntry } from '../appShared/actions'
import { deviceIdentity } from '../deviceIdentity'
import { DEFAULT_USER_DATA } from '../tracking/deviceData'
import { getExperimentConfigs, getFeatureFlagConfigs } from './createFeatureFlagSelector'

type Attributes = Record<string, unknown>
type SecondaryFlags = Readonly<Record<string, FlagValues>>

const readSecondaryKeys = (): Record<string, string> => {
  try {
    return JSON.parse(buildConfig.LAUNCHDARKLY_SECONDARY_KEYS) ?? {}
  } catch {
    return {}
  }
}

/** Reads the remote feature flags of the current user, again whenever the user or a flag changes. */
export class LaunchDarklyService {
  /** The complete set of flag values; nothing until the first reading. */
  readonly flags$ = new BehaviorSubject<FlagValues | undefined>(undefined)
  readonly secondaryFlags$ = new BehaviorSubject<SecondaryFlags | undefined>(undefined)
  readonly experiments: Record<string, ExperimentEntry> = {}
  readonly allFlags: RemoteFlagsClient['allFlags']

  private initLock: Promise<void> | undefined
  private isClientConfigured = false
  private lastEvaluation = 0
  private codePush: { isCodePush: boolean; buildNumber?: string; appVersion?: string } = { isCodePush: false }
  private readonly secondaryLDProjectFlags$ = new Map<string, Observable<FlagValues | undefined>>()

  constructor(private readonly client = createRemoteFlagsClient()) {
    this.allFlags = client.allFlags
  }

  /** Tells that the running scripts came over the air. */
  setIsCodePush(isCodePush: boolean, buildNumber?: string, appVersion?: string) {
    this.codePush = { isCodePush, buildNumber, appVersion }
  }

  /** Whom the flags are for. Without a key that is the device. */
  async setUserContext(key?: string, attributes: Attributes = {}) {
    const context = LaunchDarklyService.createUserContext(key, {
      ...attributes,
      codePushBuildVersion: this.codePush.buildNumber,
      codePushAppVersion: this.codePush.appVersion,
    })
    try {
      if (!this.initLock) {
        this.initLock = this.initialize(context)
        return await this.initLock
      }
      // A start that failed must not keep later users from getting their flags.
      await this.initLock.catch(() => {})
      await this.client.identify(context)
      await this.evaluateFlags()
    } catch (error) {
      errorReporting.captureException(error)
    }
  }

  async track(eventName: string, data?: unknown, metricValue?: number) {
    await this.initLock?.catch(() => {})
    await this.client.track(eventName, data, metricValue)
  }

  /** The flags of a secondary project over time. */
  getSecondaryLDProjectFlags$(project: string) {
    const known = this.secondaryLDProjectFlags$.get(project)
    if (known) return known
    const flags$ = this.secondaryFlags$.pipe(
      map(flags => flags?.[project]),
      shareReplay({ bufferSize: 1, refCount: true }),
    )
    this.secondaryLDProjectFlags$.set(project, flags$)
    return flags$
  }

  static createUserContext(key: string | undefined, attributes: Attributes): FlagUserContext {
    const {
      'Device ID': _id,
      'Device Model': _model,
      'System Name': _name,
      'System Version': _version,
      ...deviceData
    } = DEFAULT_USER_DATA
    const { deviceIdHash } = deviceIdentity
    return {
      ...attributes,
      kind: 'user',
      anonymous: !key,
      key: key ?? device.uniqueId,
      ...deviceData,
      'Device OS': isAndroid ? 'android' : 'ios',
      'Device ID': deviceIdHash,
      'Unique ID': deviceIdHash,
      E2E: buildConfig.E2E_MODE,
    }
  }

  private async initialize(context: FlagUserContext) {
    const isInitialized = await this.client.isInitialized().catch(() => false)
    if (this.codePush.isCodePush && isInitialized) await this.client.close()

    const secondaryMobileKeys = readSecondaryKeys()
    await this.configure(context, secondaryMobileKeys)
    // Before the first reading, which may fail or come too early.
    this.client.registerAllFlagsListener('main', () => this.evaluateAgain())
    const projects = Object.keys(secondaryMobileKeys)
    for (const project of projects) {
      const evaluate = () => void this.evaluateSecondaryFlags(project).catch(errorReporting.captureException)
      this.client.registerAllFlagsListener(`secondary:${project}`, evaluate, project)
    }
    await this.evaluateFlags()
    for (const project of projects) await this.evaluateSecondaryFlags(project)
  }

  private async configure(context: FlagUserContext, secondaryMobileKeys: Record<string, string>) {
    if (this.isClientConfigured) return
    this.isClientConfigured = true
    try {
      const mobileKey = buildConfig.LAUNCHDARKLY_MOBILE_KEY
      await this.client.configure({ mobileKey, enableAutoEnvAttributes: true, secondaryMobileKeys }, context)
    } catch (error) {
      errorReporting.captureException(error)
      this.isClientConfigured = false
    }
  }

  private evaluateAgain() {
    this.evaluateFlags().catch(errorReporting.captureException)
  }

  private async evaluateFlags() {
    // Defaults must not pass for what the service says, such as that English alone is enabled.
    if (!(await this.client.areFlagsKnown())) return
    const evaluation = ++this.lastEvaluation
    const entries = Object.entries(getFeatureFlagConfigs())
    const values = await Promise.all(
      entries.map(async ([name, entry]) => [name, await this.readFeatureFlag(name, entry)] as const),
    )
    // Readings overlap when the user changes; an older one must not bring the former user's flags back.
    if (evaluation !== this.lastEvaluation) return

    const flags = Object.fromEntries(values)
    for (const name of getExperimentConfigs()) {
      const variant = flags[name] === undefined ? undefined : String(flags[name])
      this.experiments[name] = { variant, alias: getFeatureFlagConfigs()[name]?.alias ?? name }
    }
    this.flags$.next(flags)
  }

  private readFeatureFlag(name: string, { type, defaultValue, alias }: FeatureFlagEntry): Promise<unknown> {
    const key = alias ?? name
    switch (type) {
      case 'boolean':
        return this.client.boolVariation(key, defaultValue as boolean)
      case 'number':
        return this.client.numberVariation(key, defaultValue as number)
      case 'string':
        return this.client.stringVariation(key, defaultValue as string)
      case 'object':
        return this.client.jsonVariation(key, defaultValue as object)
    }
  }

  private async evaluateSecondaryFlags(project: string) {
    const flags = await this.client.allFlags(project)
    this.secondaryFlags$.next({ ...this.secondaryFlags$.value, [project]: flags })
  }
}

export const launchDarklyService = new LaunchDarklyService()
