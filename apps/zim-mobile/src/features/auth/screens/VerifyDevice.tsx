import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { translateApiErrorCode } from '@veltra/api/errorCodes'
import { euMandatoryDeviceApprovalFeatureSelector } from '@veltra/app-shared/flags/selectors'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { CountDown } from '@veltra/common-components/CountDown'
import { confirm } from '@veltra/common-components/legacy/confirm'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { AuthVerifyDevice } from '../components/AuthVerifyDevice'
import { useDeviceApproval } from '../hooks/useDeviceApproval'

const VIA_LINK = { viaLink: true }

/** Shown after a sign-in that the user has to confirm by e-mail. */
export const VerifyDevice = () => {
  const { t } = useTranslation()
  const { username, isSignInApproval } = useParams<Routes.VerifyDevice>()
  const isApprovalMandatory = useSelector(euMandatoryDeviceApprovalFeatureSelector)
  const { expiresAt, onExpired, error, ...approval } = useDeviceApproval(username)
  const { isLinkExpired } = approval
  const { navigate, closeFlow: leave } = useNavigation()

  useEffect(() => {
    if (isLinkExpired) trackEvent('Device Approve Close Link Expired')
  }, [isLinkExpired])

  const close = () => {
    trackEvent('Device Approve Close Dialog', VIA_LINK)
    confirm({
      title: t('AUTH.CANCEL'),
      no: () => trackEvent('Device Approve Close Confirm No', VIA_LINK),
      yes: () => {
        trackEvent('Device Approve Close Confirm Yes', VIA_LINK)
        leave()
      },
    })
  }
  useAndroidBackButton(() => {
    close()
    return true
  })

  return (
    <AuthVerifyDevice
      {...approval}
      errorText={error && translateApiErrorCode(error)}
      isSignInApproval={isApprovalMandatory && isSignInApproval}
      countDownToExpiration={
        isLinkExpired ? undefined : (
          <CountDown type="body2" expirationTimestampInMs={expiresAt} onExpired={onExpired} />
        )
      }
      onClose={close}
      onTryAgain={() => navigate(Routes.SignIn)}
    />
  )
}
