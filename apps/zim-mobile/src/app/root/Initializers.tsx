import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { expressVerificationEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { i18NextService } from '@veltra/app-shared/intl/i18NextService'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking'
import { buildConfig } from '@veltra/framework/buildConfig'
import { createDeviceCookie } from '@veltra/platform/deviceCookie'
import { getInitialLink } from '@veltra/platform/links'
import { expectAccount } from '../../features/auth/startPatience'
import { initWithdrawalConfig } from '../../features/funding/initWithdrawalConfig'
import { initOnboardingConfig } from '../../features/onboarding/initOnboardingConfig'
import { findPrivatePlace } from '../navigation/links/findPrivatePlace'
import { checkUnsupportedDevice } from './checkUnsupportedDevice'

createDeviceCookie(buildConfig.VELTRA_IAPI_URL)
initWithdrawalConfig()

const readLink = async () => {
  const url = await getInitialLink()
  if (url && findPrivatePlace(url)) expectAccount()
}

/** Work of the start that needs the stored settings. */
export const Initializers = () => {
  const expressVerificationEnabled = useSelector(expressVerificationEnabledSelector)

  useEffect(() => {
    readLink().catch(recordError)
    i18NextService.awaitInit().then(checkUnsupportedDevice).catch(recordError)
    trackEvent('Application Initialized')
  }, [])

  useEffect(() => initOnboardingConfig({ expressVerificationEnabled }), [expressVerificationEnabled])

  return null
}
