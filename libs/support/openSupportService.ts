/*
 * Hands out the support service that the app package configured, and lets the remote flag
 * supportAuthWebview steer it. It is looked up on first use, so the configuration must be in place
 * by then, or the lookup throws.
 */
import { appModuleConfig } from '@veltra/app-shared/appModule'
import { launchDarklyService } from '@veltra/app-shared/flags/LaunchDarklyService'
import { createOnFirstUse } from '@veltra/framework/createOnFirstUse'
import type { OpenSupportService } from './helpCentre/OpenSupportService'

declare module '@veltra/app-shared/appModule' {
  interface AppConfiguration {
    /** What `openSupportService` hands out. */
    openSupport?: OpenSupportService
  }
}

/** The way to help of the app that this package runs in. */
export const openSupportService = createOnFirstUse(() => {
  // Flags without a boolean for supportAuthWebview leave the service's last value standing.
  const service = appModuleConfig('openSupport')
  if (!service) throw new Error('The app package is configured without a support service')
  launchDarklyService.flags$.subscribe(flags => {
    const isOn = flags?.supportAuthWebview
    if (typeof isOn === 'boolean') service.supportAuthWebview = isOn
  })
  return service
})
