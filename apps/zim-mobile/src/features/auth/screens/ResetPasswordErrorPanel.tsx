import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import {
  API_ACCOUNT_NO_PENDING_REQUEST,
  API_AUTH_PERMISSION_DENIED,
  API_GENERAL_PERMISSION_DENIED,
  findReason,
} from '@veltra/api/errorCodes'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { resetPasswordSelector } from '@veltra/authentication/auth'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { contactSupport } from '../contactSupport'
import { useSignInAnew } from '../hooks/useSignInAnew'

/** What the exchange says in general means something special here. */
const EXPLANATIONS = new Map([
  [API_ACCOUNT_NO_PENDING_REQUEST, 'Login.resetPasswordLinkUsed'],
  [API_AUTH_PERMISSION_DENIED, 'Login.resetPasswordMasterKey'],
  [API_GENERAL_PERMISSION_DENIED, 'Login.resetPasswordMasterKey'],
])

export const ResetPasswordErrorPanel = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const { isUnknown, reason } = useSelector(resetPasswordSelector)
  const { replace } = useNavigation()
  const special = reason && EXPLANATIONS.get(reason)
  const explanation = special ? t(special) : reason && findReason(reason)
  const needsNewLink = reason === API_ACCOUNT_NO_PENDING_REQUEST
  const retry = () => {
    trackEvent('Onboarding - New password error: Try again')
    void sheet.current?.dismiss()
  }
  const signInAnew = useSignInAnew()
  const getSupport = () => {
    trackEvent('Onboarding - New password error: Contact support')
    sheet.current?.leadOn(contactSupport)
  }
  return (
    <BottomSheet
      ref={sheet}
      footer={
        <Layout gap={3}>
          {isUnknown && <Button text={t('Login.signIn')} onPress={() => sheet.current?.leadOn(signInAnew)} />}
          {needsNewLink ? (
            <Button
              text={t('Login.resetPasswordButtonLabel')}
              onPress={() => sheet.current?.leadOn(() => replace(Routes.SignInForgotPassword))}
            />
          ) : (
            <Button
              text={t('Login.retryButtonTitle')}
              emphasis={isUnknown ? 'medium' : 'high'}
              onPress={retry}
            />
          )}
          {!isUnknown && (
            <Button text={t('Login.supportButtonTitle')} emphasis="medium" onPress={getSupport} />
          )}
        </Layout>
      }
    >
      <Layout gap={4} spacingHorizontal={5}>
        <Illustration name="warning" context="bottom-sheet" />
        <Text type="heading4" textAlign="center">
          {t(isUnknown ? 'Login.resetPasswordUnknownTitle' : 'Login.resetPasswordErrorTitle')}
        </Text>
        <Text type="body1" tone="neutral" textAlign="center">
          {isUnknown
            ? t('Login.resetPasswordUnknownSubtitle')
            : (explanation ?? t('Login.resetPasswordErrorSubtitle'))}
        </Text>
      </Layout>
    </BottomSheet>
  )
}
