import type { ReactElement } from 'react'
import { Trans, useTranslation } from 'react-i18next'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Check } from '@veltra/design/icons/Check'
import { Clock } from '@veltra/design/icons/Clock'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { contactSupport } from '../contactSupport'

interface AuthVerifyDeviceProps {
  isResending: boolean
  /** A new link is on its way. */
  resent: boolean
  resendPossible: boolean
  onResend: () => void
  /** Why no new link could be sent. */
  errorText?: string
  countDownToExpiration?: ReactElement
  isLinkExpired: boolean
  /** Every sign-in has to be confirmed, not only that from a new device. */
  isSignInApproval: boolean
  onClose: () => void
  onTryAgain: () => void
}

const TEXTS = {
  device: ['DEVICES.VERIFY_LINK.HEADING', 'DEVICES.VERIFY_LINK.BODY'],
  signIn: ['APPROVAL.SIGN_IN_TITLE', 'APPROVAL.SIGN_IN_BODY'],
} as const

type ResendProps = Pick<
  AuthVerifyDeviceProps,
  'isResending' | 'resent' | 'resendPossible' | 'onResend' | 'errorText' | 'isLinkExpired'
>

const Resend = ({ isResending, resent, resendPossible, onResend, errorText, isLinkExpired }: ResendProps) => {
  const { t } = useTranslation()
  if (isResending) return <LoadingSpinner />
  if (resent) {
    return (
      <Layout horizontal align="center" justify="center" gap={2}>
        <Check size="sm" tone="positive" />
        <Text type="body2">{t('DEVICES.VERIFY_LINK.RESENT')}</Text>
      </Layout>
    )
  }
  return (
    <Layout gap={4}>
      {!!errorText && (
        <Text type="body2" tone="negative" textAlign="center" role="alert">
          {errorText}
        </Text>
      )}
      {resendPossible && !isLinkExpired && (
        <Button text={t('DEVICES.VERIFY_LINK.RESEND')} emphasis="medium" onPress={onResend} />
      )}
    </Layout>
  )
}

const Help = () => {
  const { t } = useTranslation()
  return (
    <Layout spacingHorizontal={5} gap={4}>
      <Text type="body2" tone="neutral" textAlign="center">
        {t('DEVICES.VERIFY_LINK.SUPPORT_TEXT')}
      </Text>
      <Button text={t('COMMON.CONTACT_SUPPORT')} emphasis="medium" onPress={contactSupport} />
    </Layout>
  )
}

export const AuthVerifyDevice = ({
  countDownToExpiration,
  isSignInApproval,
  onClose,
  onTryAgain,
  ...resend
}: AuthVerifyDeviceProps) => {
  const { t } = useTranslation()
  const [heading, body] = TEXTS[isSignInApproval ? 'signIn' : 'device']

  return (
    <Screen
      scrollable
      header={<Screen.NavBar onClose={onClose} />}
      footer={resend.resent ? <Help /> : undefined}
    >
      <Screen.ScrollView>
        <Layout spacingHorizontal={7} gap={5}>
          <Illustration name="approveNewDevice" context="screen" />
          <Text type="heading4" textAlign="center">
            {t(heading)}
          </Text>
          <Text type="body1" tone="neutral" textAlign="center">
            {t(body)}
          </Text>
          <Layout horizontal align="center" justify="center" gap={2}>
            <Clock size="sm" tone="neutral" />
            <Text type="body2">
              {countDownToExpiration ? (
                <Trans i18nKey="DEVICES.VERIFY_LINK.EXPIRES" components={[countDownToExpiration]} />
              ) : (
                t('DEVICES.VERIFY_LINK.TIMER_EXPIRED')
              )}
            </Text>
          </Layout>
          {resend.isLinkExpired && <Button text={t('DEVICES.VERIFY_LINK.TRY_AGAIN')} onPress={onTryAgain} />}
          <Resend {...resend} />
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
