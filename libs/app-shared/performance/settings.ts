import { buildEnvironment } from '@veltra/platform/buildEnvironment'

/** Screens record how long they take to draw. */
export const isMeasuring = buildEnvironment.ENABLE_PERFORMANCE_MEASUREMENTS === 'true'

/** They also show it. */
export const isShowingMeasures = buildEnvironment.SHOW_TTR_VIEWS === 'true'
