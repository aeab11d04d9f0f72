import { launchDarklyService } from '@veltra/app-shared/flags'
import { config } from '@veltra/app-shared/config'
import { trackingService } from '@veltra/app-shared/tracking'
import { buildConfig } from '@veltra/framework/buildConfig'
import { runningCode } from '@veltra/platform/codeUpdates'
import { device } from '@veltra/platform/device'
import { errorReporting } from '@veltra/platform/errorReporting'
import { isAndroid } from '@veltra/platform/os'

const TRACING_IDLE_TIMEOUT_IN_MS = 1500

/** Errors are reported under the release they come from, which an update over the air changes. */
const getReleaseName = () => {
  const base = `${device.bundleId}${isAndroid ? '.app' : ''}@${runningCode.version}+${runningCode.buildNumber}`
  return runningCode.isOverTheAir ? `${base}+codepush+${isAndroid ? 'android' : 'ios'}` : base
}

export const startErrorReporting = () => {
  const { SENTRY_DSN: dsn, SENTRY_ENV: environment, SENTRY_TRACES_SAMPLE_RATE: sampleRate } = config
  if (!dsn || !environment) return
  if (runningCode.isOverTheAir) launchDarklyService.setIsCodePush(true)
  errorReporting.init({
    dsn,
    environment,
    tracesSampleRate: sampleRate ? Number(sampleRate) : 1,
    release: getReleaseName(),
    dist: runningCode.buildNumber,
    integrations: [
      {
        tracingOrigins: ['localhost', buildConfig.VELTRA_URL],
        routingInstrumentation: trackingService.getRoutingInstrumentation(),
        idleTimeout: TRACING_IDLE_TIMEOUT_IN_MS,
      },
    ],
    ignoreErrors: ['j: HTTP 401 Unauthorized', 'ZendeskSDK.ZendeskNetworkError: Code: 401'],
  })
}
