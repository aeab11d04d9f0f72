import { useRoute } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { AutoEarnPromotionState, getPromotedApr } from '@veltra/earn/autoEarn'
import { useAutoEarnMetadata } from '@veltra/earn/autoEarnQueries'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { ActivateHeader } from '../components/ActivateHeader'
import { AutoEarnFooter } from '../components/AutoEarnFooter'
import { AutoEarnItem } from '../components/AutoEarnItem'
import { SOURCES, type EligibleAsset } from '../eligibleAssets'
import { useEligibleSections } from '../hooks/useEligibleSections'
import { useShowSuccess } from '../hooks/useShowSuccess'

const keyExtractor = ({ asset }: EligibleAsset) => asset

/** Explains how assets earn by themselves, and which would. The flow begins here; the settings show it to read only. */
export const AutoEarnActivateScreen = () => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const { flow } = useParams<Routes.AutoEarnActivate | Routes.AutoEarnLearnMore>()
  const isToRead = useRoute().name === Routes.AutoEarnLearnMore
  const metadata = useAutoEarnMetadata({ enabled: true })
  useShowSuccess(flow, !isToRead, metadata)
  const isActive = {
    staking: metadata.isStakingAutoEarnActive,
    opt_in_rewards: metadata.isOptInRewardsAutoEarnActive,
  }
  const isBusy = !isToRead && (metadata.isPending || SOURCES[flow].some(source => isActive[source]))
  const { sections, isKnown } = useEligibleSections(flow, isBusy)
  const isChoice = flow === AutoEarnPromotionState.PromoteAll

  const close = () => (isToRead ? goBack() : navigate(Routes.AutoEarnExitFlowPanel, { flow }))
  useAndroidBackButton(() => {
    close()
    return true
  })
  const choose = () => {
    trackEvent('Auto-Earn/Onboarding/Get started')
    navigate(Routes.AutoEarnSelection)
  }
  const turnOn = () => {
    trackEvent('Auto-Earn/Onboarding/Agree & Turn on')
    metadata.updateAutoEarnSource(SOURCES[flow])
  }
  return (
    <Screen
      scrollable
      header={<Screen.NavBar title={t('Account.settings.autoEarn.title')} onClose={close} />}
      footer={
        !isToRead && (
          <AutoEarnFooter
            text={t(isChoice ? 'Staking.getStarted' : 'autoEarn.agreeAndTurnOn')}
            onPress={isChoice ? choose : turnOn}
            isPending={isBusy}
            showDisclaimerIfAny={!isChoice}
          />
        )
      }
    >
      <Screen.SectionList
        sections={sections}
        keyExtractor={keyExtractor}
        stickySectionHeadersEnabled={false}
        ListHeaderComponent={
          <ActivateHeader flow={flow} percent={getPromotedApr(flow, metadata)} hasList={isKnown} />
        }
        ListEmptyComponent={
          isKnown ? (
            <Text type="body2" tone="neutral" spacingHorizontal={5}>
              {t('autoEarn.noneHeld')}
            </Text>
          ) : null
        }
        renderSectionHeader={({ section }) => (
          <Layout horizontal justify="between" spacingHorizontal={5} spacingVertical={3}>
            <Text type="label2" tone="neutral" accessibilityRole="header">
              {t(section.title)}
            </Text>
            <Text type="label2" tone="neutral">
              {t('Portfolio.apr')}
            </Text>
          </Layout>
        )}
        renderItem={({ item: { asset, source, apr_estimate } }) => (
          <AutoEarnItem assetId={asset} source={source} apr={apr_estimate} />
        )}
      />
    </Screen>
  )
}
