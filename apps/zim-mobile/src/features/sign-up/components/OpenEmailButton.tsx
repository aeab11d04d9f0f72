import { useTranslation } from 'react-i18next'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Button } from '@veltra/design/button'
import { openMailApp } from '@veltra/platform/mailApp'

/** Leads to the mail with the code, where the device can tell which app has it. */
export const OpenEmailButton = ({ expired }: { expired: boolean }) => {
  const { t } = useTranslation()
  if (expired || !openMailApp) return null
  const open = () => {
    trackEvent('Onboarding - Activate account 1: Go to email')
    openMailApp?.(t('Shared.cancel')).catch(recordError)
  }
  return (
    <Button
      alignSelf="start"
      size="md"
      emphasis="none"
      text={t('ONBOARDING.VERIFY_EMAIL.EMAIL')}
      onPress={open}
    />
  )
}
