import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import * as codes from '@veltra/api/errorCodes'
import { openSupportService } from '@veltra/support/openSupportService'
import { recordError } from '@veltra/app-shared/recordError'
import { SIGN_IN_SUPPORT_FORM_ID } from '@veltra/security/two-factor/supportIds'
import type { AuthError } from '@veltra/authentication/useAuthError'
import { WarningCircle } from '@veltra/design/icons/WarningCircle'
import { Notification } from '@veltra/design/notification'
import { useReadOut } from '@veltra/platform/readOut'

const contactSupport = () => void openSupportService.openForm(SIGN_IN_SUPPORT_FORM_ID).catch(recordError)

/** Nothing that the user could type helps against these. */
const NEEDS_SUPPORT: ReadonlySet<codes.ApiErrorCode | undefined> = new Set([
  codes.API_ERROR_AUTH_ACCOUNT_CLOSED,
  codes.API_GENERAL_TEMPORARY_LOCKOUT,
  codes.API_GENERAL_USER_LOCKED,
  codes.API_RISK_SESSION_BLOCKED,
])

/** The exchange may refuse a sign-in for a reason that the app has no words for. It is told as a refusal all the same. */
export const SignInError = ({ title, errorText, apiErrorCode }: AuthError) => {
  const { t } = useTranslation()
  const contact = {
    text: t('Login.contactSupportButton'),
    emphasis: 'medium',
    onPress: contactSupport,
  } as const
  const shownTitle = title ?? t(`${codes.API_AUTH_CONNECTION_ERROR.value}_TITLE`)
  const text = errorText ?? t(codes.API_GENERAL_BAD_REQUEST.value)
  return (
    <View {...useReadOut(`${shownTitle}. ${text}`)}>
      <Notification
        tone="negative"
        icon={WarningCircle}
        title={shownTitle}
        text={text}
        buttonPropsList={NEEDS_SUPPORT.has(apiErrorCode) ? [contact] : undefined}
      />
    </View>
  )
}
