import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { Lock } from '@veltra/design/icons/Lock'
import { Notification } from '@veltra/design/notification'
import { loadAccountSettings } from '@veltra/user-account/actions'
import { hasSettingsLockSelector } from '@veltra/user-account/selectors'
import { useUnlockTimeLeft } from '../hooks/useUnlockTimeLeft'

/** Tells of the lock against changes of the account's settings, and asks for the settings again when it ends. */
export const GSLBanner = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const isLocked = useSelector(hasSettingsLockSelector)
  useUnlockTimeLeft(() => void dispatch(loadAccountSettings()))

  return (
    isLocked && (
      <Notification
        tone="primary"
        icon={Lock}
        title={t('Security.gsl.notificationTitle')}
        text={t('Security.gsl.notificationText')}
      />
    )
  )
}
