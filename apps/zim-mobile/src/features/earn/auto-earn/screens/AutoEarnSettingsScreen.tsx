import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { YieldSource } from '@veltra/api/operations/earnRecords'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { LoadFailure } from '@veltra/common-components/list-state'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Screen } from '@veltra/design/screen'
import { Switch } from '@veltra/design/switch'
import { Text } from '@veltra/design/text'
import { AutoEarnPromotionState } from '@veltra/earn/autoEarn'
import { useAutoEarnMetadata } from '@veltra/earn/autoEarnQueries'
import { EarnPoller } from '@veltra/earn/EarnPoller'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { PressShield } from '@veltra/platform/PressShield'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { SOURCE_NAMES } from '../sourceNames'

type Metadata = ReturnType<typeof useAutoEarnMetadata>

const TEXTS = 'Account.settings.autoEarn'

const getSources = (metadata: Metadata) =>
  [
    {
      source: 'staking' as const,
      isAvailable: metadata.isStakingAutoEarnAvailable,
      isActive: metadata.isStakingAutoEarnActive,
      percent: formatPercentage(metadata.maxStakingAutoEarnApr),
      title: `${TEXTS}.stakingRewards`,
      disclaimer: `${TEXTS}.stakingDisclaimer`,
    },
    {
      source: 'opt_in_rewards' as const,
      isAvailable: metadata.isOptInRewardsAutoEarnAvailable,
      isActive: metadata.isOptInRewardsAutoEarnActive,
      percent: formatPercentage(metadata.maxOptInRewardsAutoEarnApr),
      title: `${TEXTS}.optInRewards`,
      disclaimer: `${TEXTS}.optInRewardsDisclaimer`,
    },
  ].filter(({ isAvailable }) => isAvailable)

const getWhatToRead = (metadata: Metadata) => {
  const { PromoteAll, PromoteStaking, PromoteOptInRewards } = AutoEarnPromotionState
  if (!metadata.isOptInRewardsAutoEarnAvailable) return PromoteStaking
  return metadata.isStakingAutoEarnAvailable ? PromoteAll : PromoteOptInRewards
}

const Sources = ({ metadata }: { metadata: Metadata }) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const sources = getSources(metadata)

  const change = (source: YieldSource, isWanted: boolean) => {
    if (!isWanted) return navigate(Routes.AutoEarnPausePanel, { source })
    metadata.toggleAutoEarnSource(source, true)
    trackEvent('Auto/Earn enabled', { pageName: 'Settings', settingsRewardsEnabled: SOURCE_NAMES[source] })
  }
  return (
    <Layout spacingHorizontal={3} gap={5}>
      {sources.length > 0 && (
        <AccountContainer>
          {sources.map(({ source, title, isActive }, index) => (
            <AccountSectionItem
              key={source}
              title={t(title)}
              isLastItem={index === sources.length - 1}
              right={
                <View>
                  <Switch
                    accessibilityLabel={t(title)}
                    selected={isActive}
                    disabled={metadata.isPending}
                    onChange={isWanted => change(source, isWanted)}
                  />
                  <PressShield />
                </View>
              }
            />
          ))}
        </AccountContainer>
      )}
      {sources.map(({ source, disclaimer, percent }) => (
        <Text key={source} type="body2" tone="neutral" spacingHorizontal={4}>
          {t(disclaimer, { percent })}
        </Text>
      ))}
      <Button
        emphasis="none"
        size="md"
        hitSlop={16}
        text={t('Shared.learnMore')}
        onPress={() => navigate(Routes.AutoEarnLearnMore, { flow: getWhatToRead(metadata) })}
      />
    </Layout>
  )
}

/** From which sources the user's assets earn by themselves. */
export const AutoEarnSettingsScreen = () => {
  const { t } = useTranslation()
  const metadata = useAutoEarnMetadata({ enabled: true })
  const drawContent = () => {
    if (!metadata.isLoading) return <Sources metadata={metadata} />
    if (metadata.isError) return <LoadFailure refetch={metadata.refetch} />
    return (
      <Layout grow align="center" justify="center">
        <LoadingSpinner />
      </Layout>
    )
  }
  return (
    <Screen scrollable header={<Screen.NavBar title={t(`${TEXTS}.title`)} onBack={useNavigation().goBack} />}>
      <Screen.ScrollView contentContainerStyle={styles.fill}>{drawContent()}</Screen.ScrollView>
      <EarnPoller />
    </Screen>
  )
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } })
