import { Trans, useTranslation } from 'react-i18next'
import { getFoundationalComponent } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { AutoEarnPromotionState } from '@veltra/earn/autoEarn'
import { openOptInRewardsArticle, openStakingArticle } from '../links'
import { AutoEarnHeaderItem } from './AutoEarnHeaderItem'
import { RichText } from '../../components/RichText'

const RawText = getFoundationalComponent(Text)

const TITLE_PARTS = [
  <RawText key="text" />,
  // A part of the title, and none itself.
  <Text key="rate" type="heading3" tone="positive" accessibilityRole="text" aria-level={undefined} />,
]

const { Hidden, PromoteAll, PromoteStaking, PromoteOptInRewards } = AutoEarnPromotionState

const STAKING = {
  description: 'descriptionStaking',
  openArticle: openStakingArticle,
  assets: 'assetsEarnAutomaticallyStakingDescription',
  payouts: 'weeklyPayoutStakingDescription',
}

/** The last parts of the keys of its texts, by what the user is invited to. */
const TEXTS = {
  [Hidden]: STAKING,
  [PromoteStaking]: STAKING,
  [PromoteOptInRewards]: {
    description: 'descriptionOptIn',
    openArticle: openOptInRewardsArticle,
    assets: 'assetsEarnAutomaticallyOptInDescription',
    payouts: 'weeklyPayoutOptInDescription',
  },
  [PromoteAll]: {
    description: undefined,
    openArticle: undefined,
    assets: 'assetsEarnAutomaticallyStakingOptInDescription',
    payouts: 'weeklyPayoutStakingOptInDescription',
  },
}

interface ActivateHeaderProps {
  flow: AutoEarnPromotionState
  /** A year, at most. */
  percent: string
  /** What of the user's assets can earn stands below. */
  hasList: boolean
}

/** What it means that assets earn by themselves. */
export const ActivateHeader = ({ flow, percent, hasList }: ActivateHeaderProps) => {
  const { t } = useTranslation()
  const { description, openArticle, assets, payouts } = TEXTS[flow]
  const say = (key: string) => t(`autoEarn.onboarding.${key}`)
  return (
    <Layout spacingHorizontal={5} spacingBottom={3}>
      <Text type="heading3">
        <Trans i18nKey="autoEarn.onboarding.title" values={{ percent }} components={TITLE_PARTS} />
      </Text>
      {openArticle && (
        <RichText
          type="body1"
          tone="neutral"
          spacingTop={3}
          i18nKey={`autoEarn.onboarding.${description}`}
          links={[openArticle]}
        />
      )}
      <Layout gap={5} spacingVertical={7}>
        <AutoEarnHeaderItem title={say('fullyFlexibleTitle')} description={say('fullyFlexibleDescription')} />
        <AutoEarnHeaderItem
          title={say('assetsEarnAutomaticallyTitle')}
          description={
            flow === PromoteAll ? (
              <RichText
                type="body2"
                tone="neutral"
                i18nKey={`autoEarn.onboarding.${assets}`}
                links={[openStakingArticle, openOptInRewardsArticle]}
              />
            ) : (
              say(assets)
            )
          }
        />
        <AutoEarnHeaderItem title={say('weeklyPayoutsTitle')} description={say(payouts)} />
      </Layout>
      {hasList && <Text type="heading5">{t('autoEarn.eligibleAssets')}</Text>}
    </Layout>
  )
}
