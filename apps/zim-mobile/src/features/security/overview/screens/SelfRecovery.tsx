import { StyleSheet } from 'react-native'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { config } from '@veltra/app-shared/config'
import { openSupportService } from '@veltra/support/openSupportService'
import { recordError } from '@veltra/app-shared/recordError'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { tfaMethodSelector } from '@veltra/authentication/auth'
import { isCodeMethod } from '@veltra/security/two-factor/tfaMethods'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Foundation } from '@veltra/design/Foundation'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Phone } from '@veltra/design/icons/Phone'
import { Support } from '@veltra/design/icons/Support'
import { Yubikey } from '@veltra/design/icons/Yubikey'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { mainTfaMethodSelector } from '@veltra/user-account/tradingProtection'

const Description = ({ text }: { text: string }) => (
  <Text type="body2" tone="neutral">
    {text}
  </Text>
)

interface OptionProps {
  icon: IconComponent
  name: string
  onPress: () => void
}

const Option = ({ icon, name, onPress }: OptionProps) => {
  const { t } = useTranslation()
  return (
    <AccountContainer spacingTop={3}>
      <AccountSectionItem
        isLastItem
        alignItems="flex-start"
        left={<CircleIcon spacingTop={2} icon={icon} />}
        titleType="label1"
        title={t(`Security.selfRecovery.${name}Title`)}
        subtitle={<Description text={t(`Security.selfRecovery.${name}Description`)} />}
        onPress={onPress}
      />
    </AccountContainer>
  )
}

/** The ways back into the account for who can't give their second factor. */
export const SelfRecovery = () => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const askedAtSignIn = useSelector(tfaMethodSelector)
  const ownMethod = useSelector(mainTfaMethodSelector)
  const usesCodes = isCodeMethod(askedAtSignIn ?? ownMethod)
  return (
    <Screen scrollable header={<Screen.NavBar onBack={goBack} />}>
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <AccountSectionItem
          titleType="heading5"
          title={t('Security.selfRecovery.title')}
          subtitle={<Description text={t('Security.selfRecovery.description')} />}
        />
        <Option
          icon={Yubikey}
          name="option1"
          onPress={() => void openInAppBrowser('bypassOtp').catch(recordError)}
        />
        {usesCodes && <Option icon={Phone} name="option2" onPress={() => navigate(Routes.SelfRecoveryApp)} />}
        <Option
          icon={Support}
          name="option3"
          onPress={() =>
            void openSupportService.openForm(config.VELTRA_SUPPORT_AUTH_FORM_ID).catch(recordError)
          }
        />
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: Foundation.spacing[3], paddingBottom: Foundation.spacing[5] },
})
