import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { YieldSource } from '@veltra/api/operations/earnRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { AutoEarnPromotionState } from '@veltra/earn/autoEarn'
import { useAutoEarnMetadata } from '@veltra/earn/autoEarnQueries'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AutoEarnFooter } from '../components/AutoEarnFooter'
import { AutoEarnSelectionItem } from '../components/AutoEarnSelectionItem'
import { RichText } from '../../components/RichText'
import { openOptInRewardsArticle, openStakingArticle } from '../links'
import { useShowSuccess } from '../hooks/useShowSuccess'

const TEXTS = 'autoEarn.agreeToAutoEarnRewardsProgram'

/** Asks from which sources assets are to earn. */
export const AutoEarnSelectionScreen = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const metadata = useAutoEarnMetadata({ enabled: false })
  useShowSuccess(AutoEarnPromotionState.PromoteAll, true, metadata)
  const [isSelected, setIsSelected] = useState({ staking: true, opt_in_rewards: true })
  const selected = (['staking', 'opt_in_rewards'] as const).filter(source => isSelected[source])

  const turnOn = () => {
    trackEvent('Auto-Earn/Onboarding/Agree & Turn on')
    metadata.updateAutoEarnSource(selected)
  }
  const propsOf = (source: YieldSource) => ({
    selected: isSelected[source],
    onToggle: () => setIsSelected(before => ({ ...before, [source]: !before[source] })),
  })
  return (
    <Screen
      scrollable
      header={<Screen.NavBar title={t('Account.settings.autoEarn.title')} onBack={goBack} />}
      footer={
        <AutoEarnFooter
          text={t('autoEarn.agreeAndTurnOn')}
          onPress={turnOn}
          isPending={metadata.isPending || metadata.isAutoEarnActive}
          disabled={selected.length === 0}
          showDisclaimerIfAny
        />
      }
    >
      <Screen.ScrollView>
        <Layout spacingHorizontal={5} spacingBottom={5} gap={4}>
          <Text type="heading4">{t(`${TEXTS}.title`)}</Text>
          <RichText
            type="body2"
            tone="neutral"
            i18nKey={`${TEXTS}.description`}
            links={[openOptInRewardsArticle, openStakingArticle]}
          />
          <AutoEarnSelectionItem
            title={t(`${TEXTS}.stakingRewards`)}
            description={t(`${TEXTS}.stakingRewardsDescription`)}
            eligibleAssetsCount={metadata.stakingStrategies.length}
            {...propsOf('staking')}
          />
          <AutoEarnSelectionItem
            title={t(`${TEXTS}.optInRewards`)}
            description={t(`${TEXTS}.optInRewardsDescription`)}
            eligibleAssetsCount={metadata.optInRewardsStrategies.length}
            {...propsOf('opt_in_rewards')}
          />
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
