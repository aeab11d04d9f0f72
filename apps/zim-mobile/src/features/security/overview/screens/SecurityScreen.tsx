import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { accountSecurityScreenSelector } from '@veltra/app-shared/flags/selectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Badge } from '@veltra/design/badge'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Shield } from '@veltra/design/icons/Shield'
import { ShieldTick } from '@veltra/design/icons/ShieldTick'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { Security } from '@veltra/security/two-factor/screens/Security'
import { accountSettingsLoadedSelector } from '@veltra/user-account/identity'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { mainTfaMethodSelector } from '@veltra/user-account/tradingProtection'
import { useSettingsLock } from '@veltra/user-account/useSettingsLock'

/** The one second factor of the sign-in, where the account doesn't manage several. */
const LegacySignInTfa = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const hasMethod = !!useSelector(mainTfaMethodSelector)
  const isKnown = useSelector(accountSettingsLoadedSelector)
  return (
    <AccountContainer spacingTop={3}>
      <AccountSectionItem
        isLastItem
        alignItems="flex-start"
        left={<CircleIcon spacingTop={2} icon={hasMethod ? ShieldTick : Shield} />}
        titleType="label1"
        title={t('Security.basicSecurity.singInTfa')}
        badgeTitle={isKnown && !hasMethod && <Badge size="md" text={t('Security.recommended')} />}
        subtitle={
          <Text type="body2" tone="neutral">
            {t('Security.basicSecurity.singInTfaDescription')}
          </Text>
        }
        onPress={() => {
          trackEvent('Sign-in 2FA - Security Screen')
          navigate(Routes.SecurityStack, { screen: Routes.Tfas })
        }}
      />
    </AccountContainer>
  )
}

const useSecurityTexts = () => {
  const { t, i18n } = useTranslation()
  return {
    title: t('Security.title'),
    securityAboveEverything: {
      title: t('Security.aboveEverything.title'),
      text: t('Security.aboveEverything.subtitle'),
      learnMoreButtonText: t('Shared.learnMore'),
    },
    signInSection: {
      title: t('Security.signInSectionTitle').toLocaleUpperCase(i18n.language),
      passwordText: t('Security.password'),
    },
    signInTfaSection: {
      title: t('Security.signInTfaSectionTitle').toLocaleUpperCase(i18n.language),
      listLabels: {
        authenticatorApp: t('Security.signInTfaOptions.authenticatorApp'),
        password: t('Security.signInTfaOptions.password'),
        webauthn: t('Security.signInTfaOptions.webauthn'),
        yubikey: t('Security.signInTfaOptions.yubikey'),
      },
      badges: {
        actionRequired: t('Security.actionRequired'),
        enabled: t('Security.enabled'),
        recommended: t('Security.recommended'),
      },
    },
  }
}

export const SecurityScreen = () => {
  const { navigate, goBack } = useNavigation()
  const managesSeveral = useSelector(accountSecurityScreenSelector)
  const open = (screen: Routes) => () => navigate(Routes.SecurityStack, { screen })
  const texts = useSecurityTexts()
  if (useSettingsLock(useLeaveScreen())) return null
  return (
    <Security
      translations={texts}
      LegacySignInTfa={managesSeveral ? undefined : <LegacySignInTfa />}
      onBack={goBack}
      onPressPassword={() => {
        trackEvent('Password - Security Screen')
        navigate(Routes.SecurityStack, { screen: Routes.ChangePassword })
      }}
      onPressSecurityLearnMore={() => {
        trackEvent('Security above everything - Security Screen')
        navigate(Routes.SecurityAboveEverything)
      }}
      onPressSignIn2FAPasskey={open(Routes.Passkeys)}
      onPressSignIn2FAPassword={open(Routes.StaticPassword)}
      onPressSignIn2FAYubiKey={open(Routes.YubiKey)}
      onPressSignIn2FAAuthenticatorApp={open(Routes.AuthenticatorApp)}
    />
  )
}
