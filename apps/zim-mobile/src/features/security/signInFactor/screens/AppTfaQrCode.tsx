import { StyleSheet } from 'react-native'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { config } from '@veltra/app-shared/config'
import { StepScreen } from '@veltra/security/two-factor/components/StepScreen'
import { buildTOTPUri } from '@veltra/security/two-factor/totpUri'
import { Badge } from '@veltra/design/badge'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { QRCode, useQRCodeStyle } from '@veltra/design/qr-code/QRCode'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { accountSettingsSelector } from '@veltra/user-account/identity'
import { HelpLink } from '../../components/HelpLink'
import { Advice } from '../../components/Advice'
import { CopyKeyButton } from '../components/CopyKeyButton'
import { useOpenAuthenticator } from '../hooks/useOpenAuthenticator'
import { useTfaRegistration } from '../hooks/useTfaRegistration'

/** Has the user add Veltra to their authenticator app. */
export const AppTfaQrCode = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const username = useSelector(accountSettingsSelector)?.username
  const { registration, hasFailed } = useTfaRegistration('google_auth_totp')
  const uri = registration && buildTOTPUri(registration, { username })
  const openAuthenticator = useOpenAuthenticator(uri)
  const { box } = useQRCodeStyle('md')

  return (
    <StepScreen
      progress={33}
      onClose={() => navigate(Routes.AppTfaCancelPanel)}
      footer={
        <Layout gap={3}>
          {openAuthenticator && (
            <Button
              size="lg"
              emphasis="medium"
              text={t('Security.appTfa.openApp')}
              onPress={openAuthenticator}
            />
          )}
          <Button
            size="lg"
            text={t('Shared.continue')}
            disabled={!uri || hasFailed}
            onPress={() => navigate(Routes.AppTfaCodeInput)}
          />
        </Layout>
      }
    >
      <Layout gap={6}>
        <Layout align="center" gap={4}>
          <Layout justify="center" style={[styles.code, !uri && box]} testID="qrCode">
            {uri ? <QRCode size="md" value={uri} /> : <LoadingSpinner />}
          </Layout>
          <CopyKeyButton setupKey={registration?.data} />
        </Layout>
        {[1, 2, 3].map(step => (
          <Advice
            key={step}
            left={<Badge size="lg" text={String(step)} />}
            title={t(`Security.appTfa.setup.step${step}Title`)}
            text={t(`Security.appTfa.setup.step${step}Description`)}
          >
            {step === 3 && (
              <HelpLink
                text={t('Security.appTfa.learnMore')}
                articleId={config.VELTRA_SUPPORT_AUTHENTICATOR_APP_ARTICLE_ID}
              />
            )}
          </Advice>
        ))}
      </Layout>
    </StepScreen>
  )
}

/** Keeps what stands below the code where it is while the code loads. */
const styles = StyleSheet.create({ code: { minWidth: 140, minHeight: 140 } })
