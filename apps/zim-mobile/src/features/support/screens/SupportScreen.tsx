import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Help } from '@veltra/design/icons/Help'
import { Screen } from '@veltra/design/screen'
import { isFuturesRestrictedSelector } from '@veltra/market-data/futures'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { openSupportService } from '@veltra/support/openSupportService'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { LiveSupportChatSectionItem } from '../components/LiveSupportChatSectionItem'

export const SupportScreen = () => {
  const { t } = useTranslation()
  const { goBack, navigate } = useNavigation()
  const areFuturesRestricted = useSelector(isFuturesRestrictedSelector)

  const openHelpCentre = () => {
    trackEvent('Account screen -> Visit support center clicked')
    openSupportService.openSupport().catch(recordError)
  }
  const openFuturesLessons = () => {
    trackEvent('Futures Learn more opened', { openedFrom: 'support' })
    navigate(Routes.FuturesFTUE, { screen: Routes.FuturesLearnMore })
  }
  return (
    <Screen scrollable header={<Screen.NavBar title={t('Account.settings.support')} onBack={goBack} />}>
      <Screen.ScrollView>
        <AccountContainer spacingHorizontal={3}>
          <LiveSupportChatSectionItem />
          <AccountSectionItem
            left={<CircleIcon icon={Help} />}
            title={t('Account.help.visitSupportCenter')}
            onPress={openHelpCentre}
            isLastItem
          />
        </AccountContainer>
        {!areFuturesRestricted && (
          <AccountContainer
            title={t('Account.help.learningMaterials')}
            spacingTop={6}
            spacingBottom={5}
            spacingHorizontal={3}
          >
            <AccountSectionItem
              left={<CircleIcon icon={Help} />}
              title={t('Account.help.flexibleFuturesTrading')}
              onPress={openFuturesLessons}
              isLastItem
            />
          </AccountContainer>
        )}
      </Screen.ScrollView>
    </Screen>
  )
}
