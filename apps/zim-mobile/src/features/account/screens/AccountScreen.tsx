import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { isAuthenticatedSelector, isLoggingOutSelector } from '@veltra/authentication/auth'
import { signOut } from '@veltra/framework/signOut'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { MarginEligibilitySectionItem } from '../components/MarginEligibilitySectionItem'
import { MarginTradingStatus } from '../components/MarginTradingStatus'
import { DeviceManagementSectionItem, SecuritySectionItem } from '../components/protectionItems'
import { SettingsSectionItem } from '../components/SettingsSectionItem'

const User = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  return (
    <Screen scrollable hasSafeArea>
      <Screen.ScrollView>
        <Layout gap={3} spacingHorizontal={3} spacingBottom={5}>
          <Text type="heading2" accessibilityRole="header" spacingHorizontal={3}>
            {t('Tabs.Account')}
          </Text>
          <AccountContainer>
            <SecuritySectionItem />
            <DeviceManagementSectionItem />
          </AccountContainer>
          <AccountContainer>
            <MarginTradingStatus />
            <MarginEligibilitySectionItem />
            <SettingsSectionItem />
          </AccountContainer>
          <Button
            emphasis="medium"
            text={t('Login.logout')}
            loading={useSelector(isLoggingOutSelector)}
            onPress={() => dispatch(signOut('Valid'))}
          />
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const Visitor = () => {
  const { t } = useTranslation()
  return (
    <Layout flex justify="center" gap={5} spacingHorizontal={5}>
      <Text type="heading3" textAlign="center">
        {t('Welcome.text')}
      </Text>
      <Button text={t('Login.signInButton')} onPress={() => navigationService.navigate(Routes.Login)} />
    </Layout>
  )
}

export const AccountScreen = () => (useSelector(isAuthenticatedSelector) ? <User /> : <Visitor />)
