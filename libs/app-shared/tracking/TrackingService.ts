import { BehaviorSubject, filter, firstValueFrom, map } from 'rxjs'
import { sessionChange$, watchSession } from '@veltra/framework/session'
import { attribution } from '@veltra/platform/attribution'
import { customerMessaging } from '@veltra/platform/customerMessaging'
import { errorReporting, type RoutingInstrumentation } from '@veltra/platform/errorReporting'
import { i18NextService } from '../intl/i18NextService'
import { splitLocale } from '../intl/locale'
import { recordError } from '../recordError'
import { segmentService, type Properties, type SegmentService } from './SegmentService'
import { withoutSecrets } from './withoutSecrets'

export interface DeliveryOptions {
  skipBranch?: boolean
  /** Name of the event at the attribution service; its own when absent or empty. */
  branchEventName?: string
  sentryCategory?: string
  /** Services that get the event only when asked to. */
  optionalTrackers?: readonly 'braze'[]
  brazeEventName?: string
}

/** Tells every outside service what happens in the app and who uses it. */
export class TrackingService {
  private routingInstrumentation: RoutingInstrumentation | undefined
  private locale: string | undefined
  private readonly isIdentified$ = new BehaviorSubject(false)

  constructor(private readonly segmentService: SegmentService) {
    sessionChange$.subscribe(() => this.isIdentified$.next(false))
    i18NextService.onMissingKey = (lngs, ns, key, fallbackValue, updateMissing, options) => {
      // The key of a text is the one key that is no secret.
      const properties = { ...withoutSecrets({ lngs, ns, fallbackValue, updateMissing, options }), key }
      this.deliver('Missing i18n key', properties, { skipBranch: true }).catch(recordError)
    }
  }

  awaitInit() {
    return this.segmentService.awaitInit()
  }

  trackEvent(name: string, properties?: Properties, options?: DeliveryOptions) {
    return this.deliver(name, properties && withoutSecrets(properties), options)
  }

  private async deliver(name: string, properties?: Properties, options: DeliveryOptions = {}) {
    await this.segmentService.trackEvent(name, properties)
    if (!options.skipBranch) attribution.logCustomEvent(options.branchEventName || name)
    errorReporting.addBreadcrumb({ message: name, category: options.sentryCategory })
    if (options.optionalTrackers?.includes('braze')) {
      customerMessaging.logCustomEvent(options.brazeEventName ?? name, properties)
    }
  }

  /** With `isAlias`, what the device did before it knew the user counts as the user's too. */
  async identify(userId: string, traits: Properties = {}, isAlias = false) {
    const isOver = watchSession()
    errorReporting.setUser({ id: userId, ...traits })
    if (traits.isVip !== undefined && traits.isVip !== null) errorReporting.setTag('isVip', traits.isVip)
    if (isAlias) await this.segmentService.alias(userId)
    await this.segmentService.identifyUser(userId, traits)
    // Somebody else may have signed in meanwhile.
    if (isOver()) return
    attribution.setIdentity(userId)
    customerMessaging.changeUser(userId)
    this.isIdentified$.next(true)
    if (this.locale) this.setLocale(this.locale).catch(recordError)
  }

  /** Resolves once the services know the user of this session. Before, they count on the one before. */
  readonly whenIdentified = () =>
    firstValueFrom(
      this.isIdentified$.pipe(
        filter(Boolean),
        map(() => undefined),
      ),
    )

  async resetUser() {
    await this.segmentService.resetUser()
    errorReporting.setUser(null)
    attribution.logout()
  }

  async setLocale(locale: string) {
    await this.segmentService.setLocale(locale)
    errorReporting.setTag('locale', locale)
    customerMessaging.setLanguage(splitLocale(locale)[0])
    this.locale = locale
  }

  async setUserProperty(key: string, value: unknown, userId?: string) {
    await this.segmentService.identifyUser(userId, { [key]: value })
  }

  async registerSuperProperties(properties: Properties) {
    this.segmentService.registerSuperProperties(properties)
  }

  async startEvent(name: string) {
    this.segmentService.startEvent(name)
  }

  async endEvent(name: string, properties?: Properties) {
    await this.segmentService.endEvent(name, properties && withoutSecrets(properties))
  }

  async flush() {
    await this.segmentService.flush()
  }

  async getSegment() {
    await this.awaitInit()
    return this.segmentService
  }

  getRoutingInstrumentation() {
    this.routingInstrumentation ??= errorReporting.createRoutingInstrumentation()
    return this.routingInstrumentation
  }
}

export const trackingService = new TrackingService(segmentService)
