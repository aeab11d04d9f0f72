import { useScrollToTop } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { canadaRegulatoryEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { useRunMarkerOnce } from '@veltra/app-shared/performance/navigationMarks'
import { TimeToRender } from '@veltra/app-shared/performance/TimeToRender'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { isAccountAwaitedSelector } from '@veltra/authentication/zimAuth'
import { TopBanners, type ExtraBanner } from '@veltra/common-components/banners/TopBanners'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { UnseenTitle } from '@veltra/design/screen/UnseenTitle'
import { Routes } from '@veltra/navigation/Routes'
import { Slot } from '@veltra/navigation/slots'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { PushNotificationsSectionItem, SupportSectionItem } from '../components/contactItems'
import { CreateAccountSectionItem, LoginSectionItem } from '../components/guestItems'
import { DeviceManagementSectionItem, SecuritySectionItem } from '../components/protectionItems'
import { SettingsSectionItem } from '../components/SettingsSectionItem'
import { SignOutSectionItem } from '../components/SignOutSectionItem'
import { UsernameAndEmailSectionItem } from '../components/UsernameAndEmailSectionItem'
import { VersionSection } from '../components/VersionSection'

const BANNERS: readonly ExtraBanner[] = ['gsl']

const LegalDisclosuresButton = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  if (!useSelector(canadaRegulatoryEnabledSelector)) return null
  return (
    <Button
      emphasis="none"
      size="md"
      spacingTop={3}
      text={t('Account.help.canadaAbout.legalDisclosureButton')}
      onPress={() => navigate(Routes.LegalDisclosuresCanada)}
    />
  )
}

/** Who the user is here, and the ways to all that they can set. */
export const AccountScreen = () => {
  useRunMarkerOnce(Routes.Account)
  const { t } = useTranslation()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  /** Signed in as well, but nothing of the account is known yet. */
  const isAwaited = useSelector(isAccountAwaitedSelector)
  const [showDebugValues, setShowDebugValues] = useState(false)
  const scroller = useRef<ScrollView>(null)
  useScrollToTop(scroller)

  return (
    <KeyboardAwareScreen hasSafeArea>
      <UnseenTitle>{t('Tabs.Account')}</UnseenTitle>
      <ScrollView ref={scroller} contentContainerStyle={styles.content}>
        <TopBanners extraBanners={BANNERS} />
        {!isAwaited && (
          <AccountContainer spacing={3}>
            {isSignedIn ? (
              <UsernameAndEmailSectionItem />
            ) : (
              <>
                <CreateAccountSectionItem />
                <LoginSectionItem />
              </>
            )}
          </AccountContainer>
        )}
        <AccountContainer spacingTop={isAwaited ? 3 : undefined} spacingBottom={3} spacingHorizontal={3}>
          <SupportSectionItem />
          <SecuritySectionItem />
          <PushNotificationsSectionItem />
          <DeviceManagementSectionItem />
          <SettingsSectionItem />
        </AccountContainer>
        {(isSignedIn || isAwaited) && (
          <AccountContainer spacingBottom={3} spacingHorizontal={3}>
            <SignOutSectionItem />
          </AccountContainer>
        )}
        <Slot name="DeveloperSection" />
        {showDebugValues && <Slot name="DebugValuesSection" />}
        <Layout grow justify="end">
          <VersionSection
            showDebugValues={showDebugValues}
            setShowDebugValues={setShowDebugValues}
            bottomButton={<LegalDisclosuresButton />}
          />
        </Layout>
      </ScrollView>
      <TimeToRender name={Routes.Account} readyToInteract />
    </KeyboardAwareScreen>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } })
