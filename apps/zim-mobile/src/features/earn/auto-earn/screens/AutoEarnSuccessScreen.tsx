import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { STORAGE_KEY_SHOW_AUTO_EARN_FLOW_FIRST_TIME } from '@veltra/app-shared/storageKeys'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Button } from '@veltra/design/button'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Check } from '@veltra/design/icons/Check'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { AutoEarnPromotionState } from '@veltra/earn/autoEarn'
import { useAutoEarnMetadata } from '@veltra/earn/autoEarnQueries'
import { syncStorageService } from '@veltra/framework/storage'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'

/** What was switched on, as events name it. */
const OUTCOMES = {
  successBoth: 'Staking/ Opt-in rewards',
  successOptIn: 'Opt-in rewards',
  successStaking: 'Staking',
} as const

const useOutcome = (flow: AutoEarnPromotionState): keyof typeof OUTCOMES => {
  const { isStakingAutoEarnActive, isOptInRewardsAutoEarnActive } = useAutoEarnMetadata({ enabled: false })
  if (flow === AutoEarnPromotionState.PromoteStaking || !isOptInRewardsAutoEarnActive) return 'successStaking'
  const isBoth = flow === AutoEarnPromotionState.PromoteAll && isStakingAutoEarnActive
  return isBoth ? 'successBoth' : 'successOptIn'
}

/** Says what earns from now on. */
export const AutoEarnSuccessScreen = () => {
  const { t } = useTranslation()
  const { flow } = useParams<Routes.AutoEarnSuccess>()
  const outcome = useOutcome(flow)
  useEffect(() => {
    trackEvent('Auto/Earn enabled', { pageName: 'Auto-Earn', settingsRewardsEnabled: OUTCOMES[outcome] })
    syncStorageService.set(STORAGE_KEY_SHOW_AUTO_EARN_FLOW_FIRST_TIME, false)
  }, [outcome])
  return (
    <Screen
      scrollable
      header={<Screen.NavBar title={t('Account.settings.autoEarn.title')} />}
      footer={<Button spacingHorizontal={5} text={t('Shared.done')} onPress={useNavigation().closeFlow} />}
    >
      <Screen.ScrollView contentContainerStyle={styles.fill}>
        <Layout flex align="center" justify="center" spacingHorizontal={6} gap={4}>
          <CircleIcon icon={Check} size="xl" tone="positive" />
          <Text type="heading4" textAlign="center">
            {t('autoEarn.autoEarnIsTurnOn')}
          </Text>
          <Text type="body1" tone="neutral" textAlign="center">
            {t(`autoEarn.${outcome}`)}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } })
