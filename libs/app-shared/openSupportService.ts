import { createOnFirstUse } from '@veltra/framework/createOnFirstUse'
import { appModuleConfig } from './appModule'
import { launchDarklyService } from './flags/LaunchDarklyService'

/** The way to help of the app that this package runs in. */
export const openSupportService = createOnFirstUse(() => {
  const service = appModuleConfig('openSupport')
  if (!service) throw new Error('The app package is configured without a support service')
  launchDarklyService.flags$.subscribe(flags => {
    const isOn = flags?.supportAuthWebview
    if (typeof isOn === 'boolean') service.supportAuthWebview = isOn
  })
  return service
})
