import { segmentService } from './SegmentService'

/** The planned events, which tell of the user's way through the app. */
export const trackingPlan = {
  screenViewed: ({ name, ...properties }: { name: string } & Record<string, unknown>) =>
    segmentService.screen(name, properties),
}
