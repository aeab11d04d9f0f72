import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { config } from '@veltra/app-shared/config'
import { openSupportService } from '@veltra/support/openSupportService'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { marginGetRefCurrencies } from '@veltra/margin/account/actions'
import { marginIsUserMarginCertifiedSelector } from '@veltra/margin/account/selectors'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { AccessControl, Currency, MarginEligibility } from '../components/rows'

const TEXTS = 'Account.settings.marginTrading'

const openArticle = () => void openSupportService.openArticle(config.VELTRA_SUPPORT_MARGIN_ARTICLE_ID ?? '')

const Explanation = ({ children }: { children: string }) => {
  const { t } = useTranslation()
  return (
    <Text type="body2" tone="neutral" spacingHorizontal={5} spacingTop={3} spacingBottom={6}>
      {`${children} `}
      <Text type="body2" tone="brand" accessibilityRole="link" onPress={openArticle}>
        {t('Shared.learnMore')}
      </Text>
    </Text>
  )
}

/** The settings of the margin account. Who isn't certified has none yet. */
export const MarginTrading = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const isCertified = useSelector(marginIsUserMarginCertifiedSelector)
  useEffect(() => void dispatch(marginGetRefCurrencies()), [dispatch])

  return (
    <Screen scrollable header={<Screen.NavBar title={t(`${TEXTS}.title`)} onBack={goBack} />}>
      <Screen.ScrollView>
        <AccountContainer spacingHorizontal={3} spacingBottom={5}>
          <MarginEligibility />
        </AccountContainer>
        {isCertified && (
          <>
            <AccountContainer spacingHorizontal={3}>
              <AccessControl />
            </AccountContainer>
            <Explanation>{t(`${TEXTS}.description.access`)}</Explanation>
            <AccountContainer spacingHorizontal={3}>
              <Currency />
            </AccountContainer>
            <Explanation>{t(`${TEXTS}.description.currency`)}</Explanation>
          </>
        )}
      </Screen.ScrollView>
    </Screen>
  )
}
