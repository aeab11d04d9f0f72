import { StyleSheet } from 'react-native'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { getNextTfaRoute } from '@veltra/security/two-factor/getNextTfaRoute'
import { getTfaTypeFromTfaMethod, type TfaType } from '@veltra/security/two-factor/tfaMethods'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Foundation } from '@veltra/design/Foundation'
import { Phone } from '@veltra/design/icons/Phone'
import { Transfer } from '@veltra/design/icons/Transfer'
import { Yubikey } from '@veltra/design/icons/Yubikey'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { mainTfaMethodSelector } from '@veltra/user-account/tradingProtection'
import { TextLink } from '../../components/TextLink'
import { useOpenSetup } from '../hooks/useForgetSetup'
import { useGuardedChange } from '../hooks/useGuardedChange'

const KINDS = {
  authenticatorApp: {
    icon: Phone,
    flow: Routes.AppTfa,
    setUp: 'Security.setupApp',
    manage: 'Security.manageAuthenticatorApp',
    event: 'Set up authenticator app - Sign-in 2FA Screen',
  },
  securityKey: {
    icon: Yubikey,
    flow: Routes.SecurityKeyTfa,
    setUp: 'Security.setupSecurityKey',
    manage: 'Security.manageSecurityKey',
    event: 'Set up security key - Sign-in 2FA Screen',
  },
} as const satisfies Record<TfaType, object>

interface KindCardProps {
  kind: TfaType
  link: string
  onPress: () => void
}

const KindCard = ({ kind, link, onPress }: KindCardProps) => {
  const { t } = useTranslation()
  return (
    <AccountContainer>
      <AccountSectionItem
        isLastItem
        left={<CircleIcon icon={KINDS[kind].icon} />}
        alignItems="flex-start"
        titleType="label1"
        title={t(`Security.tfas.${kind}`)}
        subtitle={
          <Layout align="start" gap={3} spacingTop={1}>
            <Text type="body2" tone="neutral">
              {t(`Security.tfas.${kind}Description`)}
            </Text>
            <TextLink text={link} onPress={onPress} />
          </Layout>
        }
      />
    </AccountContainer>
  )
}

const FirstSetup = () => {
  const { t } = useTranslation()
  const openSetup = useOpenSetup()
  return (['authenticatorApp', 'securityKey'] as const).map(kind => (
    <KindCard
      key={kind}
      kind={kind}
      link={t(KINDS[kind].setUp)}
      onPress={() => {
        trackEvent(KINDS[kind].event)
        openSetup(KINDS[kind].flow)
      }}
    />
  ))
}

const Choice = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const openSetup = useOpenSetup()
  const method = useSelector(mainTfaMethodSelector)
  const { isBusy, start } = useGuardedChange(() => {
    const flow = method && getNextTfaRoute(method, 'opposite')
    if (flow) openSetup(flow)
  })
  if (!method) return <FirstSetup />

  const kind = getTfaTypeFromTfaMethod(method)
  if (!kind) {
    return (
      <AccountContainer>
        <AccountSectionItem
          isLastItem
          title={t('Security.contactSupport')}
          titleTone="brand"
          onPress={() => navigate(Routes.NeedHelpWithTfaPanel)}
        />
      </AccountContainer>
    )
  }
  return (
    <>
      <KindCard
        kind={kind}
        link={t(KINDS[kind].manage)}
        onPress={() => navigate(Routes.ManageTfaPanel, { method })}
      />
      <AccountContainer>
        <AccountSectionItem
          isLastItem
          left={<CircleIcon icon={Transfer} />}
          title={t('Security.changeMethod')}
          titleTone="brand"
          right={isBusy && <LoadingSpinner />}
          onPress={isBusy ? undefined : start}
        />
      </AccountContainer>
    </>
  )
}

/** Where the user chooses what protects their sign-in. */
export const Tfas = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  return (
    <Screen scrollable header={<Screen.NavBar title={t('Security.tfas.title')} onBack={goBack} />}>
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <Choice />
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { padding: Foundation.spacing[5], gap: Foundation.spacing[4] },
})
