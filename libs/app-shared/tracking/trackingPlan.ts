import { pickBy } from 'es-toolkit/object'
import i18next from 'i18next'
import { segmentation } from '@veltra/api/segmentation'
import { buildConfig } from '@veltra/framework/buildConfig'
import { VeltraIntl } from '../intl/VeltraIntl'
import { recordError } from '../recordError'
import { TrackingPlan } from './plan/TrackingPlan'
import { segmentService, type Properties } from './SegmentService'

const plan = new TrackingPlan({
  pkgName: '@veltra/tracking-plan',
  pkgVersion: '1.0.0',
  getSchema: () => import('./plan/rules'),
})

/** What analytics may know of a screen's parameters. Any other may hold a secret, an address, or what the user owns. */
const TOLD_PARAMETERS: ReadonlySet<string> = new Set([
  'assetId',
  'assetPairId',
  'base',
  'baseSymbol',
  'instrument',
  'isBlocked',
  'isFiat',
  'isModal',
  'isSignInApproval',
  'mode',
  'quote',
  'quoteSymbol',
  'step',
  'strategyId',
  'tab',
  'type',
])

const isTold = (value: unknown, name: string) => TOLD_PARAMETERS.has(name) && Object(value) !== value

/** The planned events, which tell of the user's way through the app. */
export const trackingPlan = {
  screenViewed: ({ name, ...properties }: { name: string } & Properties) => {
    plan.wrappedTrack('Screen Viewed', { ...pickBy(properties, isTold), name }).catch(recordError)
  },
}

/** Sends the events that have waited, and from then on each at once. */
export const configureTrackingPlan = () =>
  plan.configure(
    {
      track: (event, properties, options) => segmentService.trackEvent(event, properties, options),
      identify: (userId, traits) => segmentService.identifyUser(userId, traits),
      screen: segmentService.screen,
    },
    {
      environment: buildConfig.E2E_MODE ? 'development' : 'production',
      segmentation,
      language: () => i18next.language,
      deviceLanguage: VeltraIntl.getDeviceLocale(),
    },
  )
