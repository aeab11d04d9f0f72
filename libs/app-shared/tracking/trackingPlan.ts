import i18next from 'i18next'
import { segmentation } from '@veltra/api/segmentation'
import { buildConfig } from '@veltra/framework/buildConfig'
import { VeltraIntl } from '../intl/VeltraIntl'
import { recordError } from '../recordError'
import { TrackingPlan } from './plan/TrackingPlan'
import { segmentService, type Properties } from './SegmentService'
import { withoutSecrets } from './withoutSecrets'

const plan = new TrackingPlan({
  pkgName: '@veltra/tracking-plan',
  pkgVersion: '1.0.0',
  getSchema: () => import('./plan/rules'),
})

/** The planned events, which tell of the user's way through the app. */
export const trackingPlan = {
  screenViewed: ({ name, ...properties }: { name: string } & Properties) => {
    plan.wrappedTrack('Screen Viewed', { ...withoutSecrets(properties), name }).catch(recordError)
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
