import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { openSupportService } from '@veltra/support/openSupportService'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { getPageUrl } from '@veltra/support/sitePages'
import { trackEvent } from '@veltra/app-shared/tracking'
import { YoutubeContainer } from '@veltra/common-components/video'
import { Button } from '@veltra/design/button'
import { Computer } from '@veltra/design/icons/Computer'
import { FileChart } from '@veltra/design/icons/FileChart'
import { FileText2 } from '@veltra/design/icons/FileText2'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { Touchable } from '@veltra/design/touchable'
import type { RootState } from '@veltra/framework/state'
import { isFuturesFTUERestrictedSelector, knownFuturesAccountSelector } from '@veltra/futures/slice/access'
import { Routes } from '@veltra/navigation/Routes'
import { useIsFirstScreen } from '@veltra/navigation/useIsFirstScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { ftueStepSelector } from '@veltra/orders/firstSteps/ftue'
import { isStarterTierSelector } from '@veltra/onboarding/state/tierSelectors'
import { shouldOpenTradeFTUEPanel } from '@veltra/orders/shouldOpenTradeFTUEPanel'
import { hasNoBalancesSelector } from '@veltra/portfolio/balances/selectors'
import { FuturesFeatureItem, FuturesFeatures } from '../components/FuturesFeatures'
import { useTermsAcceptance } from '../hooks/useTermsAcceptance'

const VIDEO = getPageUrl('futuresVideo', {
  autoplay: '0',
  mute: '0',
  showinfo: '1',
  controls: '1',
  fullscreen: '1',
})

const READINGS = [
  {
    icon: Computer,
    label: 'stepByStepLabel',
    description: 'stepByStepDescription',
    open: () => openSupportService.openSection('13943393308948-Futures'),
  },
  {
    icon: FileChart,
    label: 'whatAreFuturesContractsLabel',
    description: 'whatAreFuturesContractsDescription',
    open: () => openInAppBrowser('learnFutures'),
  },
  {
    icon: FileText2,
    label: 'helpfulArticlesLabel',
    open: () => openSupportService.openCategory('360001977131-Futures'),
  },
]

const BITCOIN = { baseSymbol: 'XBT', quoteSymbol: 'USD', instrument: 'PF_XBTUSD' }

const needsFirstSteps = (state: RootState) =>
  hasNoBalancesSelector(state) !== false &&
  shouldOpenTradeFTUEPanel(ftueStepSelector(state), isStarterTierSelector(state))

/** Explains futures, and leads on to them. */
export const FuturesLearnMoreScreen = () => {
  const { t } = useTranslation()
  const { getState } = useStore<RootState>()
  const { navigate, goBack } = useNavigation()
  const { isAccepting } = useTermsAcceptance()
  const hasAccount = useSelector(knownFuturesAccountSelector)
  const isFirst = useIsFirstScreen()
  const say = (text: string) => t(`futuresGetStarted.${text}`)

  const start = () => {
    trackEvent('Futures Learn more - get started selected')
    const state = getState()
    if (needsFirstSteps(state)) navigate(Routes.FTUEPanel)
    // Who may not trade futures can read about them all the same.
    else if (isFuturesFTUERestrictedSelector(state)) navigate(Routes.FuturesRestrictedPanel)
    else if (isFirst) navigate(Routes.FuturesAcceptTermsAndConditionsPanel)
    else goBack()
  }
  // Nobody is led to open an account as long as there may be one.
  const button =
    hasAccount === false
      ? { text: say('getStarted'), loading: isAccepting, onPress: start }
      : { text: say('tradeFutures'), onPress: () => navigate(Routes.AssetPairDetails, BITCOIN) }

  return (
    <Screen
      scrollable
      header={<Screen.NavBar {...(isFirst ? { onClose: goBack } : { onBack: goBack })} />}
      footer={<Button {...button} spacingHorizontal={6} />}
    >
      <Screen.ScrollView>
        <Layout spacingHorizontal={6} spacingBottom={6}>
          <YoutubeContainer link={VIDEO} />
          <Text type="heading3">{say('titleLearnMore')}</Text>
          <Text type="body1" tone="neutral" spacingTop={3} spacingBottom={7}>
            {say('tradingRangeAndPayouts')}
          </Text>
          <FuturesFeatures />
          <Text type="heading5" spacingTop={8}>
            {say('learnMoreHeading')}
          </Text>
          <Text type="body1" tone="neutral" spacingTop={3} spacingBottom={6}>
            {say('learnMoreDescription')}
          </Text>
          <Layout gap={7}>
            {READINGS.map(({ icon, label, description, open }) => (
              <Touchable key={label} accessibilityRole="link" activeOpacity={0.6} onPress={() => void open()}>
                <FuturesFeatureItem
                  icon={icon}
                  label={say(label)}
                  description={description && say(description)}
                />
              </Touchable>
            ))}
          </Layout>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
