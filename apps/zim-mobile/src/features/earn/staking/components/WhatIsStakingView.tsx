import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { YoutubeContainer } from '@veltra/common-components/video'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { getPageUrl } from '@veltra/support/sitePages'
import type { StrategyAssetData } from '../assets/getStakingAssets'
import { SectionTitle } from '../assets/SectionTitle'
import { StakingAssetRow } from '../assets/StakingAssetRow'
import type { StakingAssetSection } from '../assets/stakingSections'
import { SingleAssetDetails } from './SingleAssetDetails'
import { StakingQuestions } from './StakingQuestions'

const VIDEO = getPageUrl('stakingVideo', {
  autoplay: '0',
  mute: '0',
  showinfo: '1',
  controls: '1',
  fullscreen: '1',
})

interface WhatIsStakingViewProps {
  isLoading: boolean
  sections: readonly StakingAssetSection[]
  /** The only asset that the screen is about. */
  singleAsset?: StrategyAssetData
  onOwnedRowPress: (entry: StrategyAssetData) => void
  onNotOwnedRowPress: (entry: StrategyAssetData) => void
  onClose: () => void
  onGetStartedPress: () => void
}

const keyExtractor = ({ strategy }: StrategyAssetData) => `earn-${strategy.asset}`

const Explanation = () => {
  const { t } = useTranslation()
  return (
    <Layout spacingHorizontal={5} spacingBottom={5}>
      <YoutubeContainer link={VIDEO} />
      <Text type="heading4">{t('Staking.benefitsOfStaking')}</Text>
      <Text type="body1" tone="neutral" spacingTop={3}>
        {t('Staking.benefitsOfStakingDescription')}
      </Text>
    </Layout>
  )
}

/** What staking is good for, and with what the user can begin. */
export const WhatIsStakingView = ({ isLoading, sections, singleAsset, ...props }: WhatIsStakingViewProps) => {
  const { t } = useTranslation()
  const { onOwnedRowPress, onNotOwnedRowPress, onClose, onGetStartedPress } = props
  const drawWithoutRows = () => {
    if (isLoading) return <LoadingSpinner />
    return singleAsset && <SingleAssetDetails strategy={singleAsset.strategy} />
  }
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar
          title={t('Staking.earn')}
          subtitle={t('Staking.benefitsOfStaking')}
          onClose={onClose}
        />
      }
      footer={
        <Button
          spacingHorizontal={5}
          text={
            singleAsset
              ? t('Staking.stakeAsset', { asset: getCommonAssetName(singleAsset.strategy.asset) })
              : t('Staking.getStarted')
          }
          onPress={onGetStartedPress}
        />
      }
    >
      <Screen.SectionList
        sections={isLoading ? [] : sections}
        keyExtractor={keyExtractor}
        stickySectionHeadersEnabled={false}
        renderSectionHeader={({ section }) => <SectionTitle title={section.title} />}
        renderItem={({ item }) => (
          <StakingAssetRow
            strategyAssetData={item}
            onRowPress={item.balance ? onOwnedRowPress : onNotOwnedRowPress}
          />
        )}
        ListHeaderComponent={<Explanation />}
        ListEmptyComponent={drawWithoutRows()}
        ListFooterComponent={<StakingQuestions />}
      />
    </Screen>
  )
}
