import { Trans, useTranslation } from 'react-i18next'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useAutoEarnMetadata } from '@veltra/earn/autoEarnQueries'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { SOURCE_NAMES } from '../sourceNames'

const DESCRIPTION = [
  <Text key="text" type="body2" tone="neutral" />,
  <Text key="rate" type="label1" tone="positive" />,
]

/** Asks whether a source is really to be paused. */
export const AutoEarnPausePanel = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const { source } = useParams<Routes.AutoEarnPausePanel>()
  const metadata = useAutoEarnMetadata({ enabled: false })
  const percent = {
    staking: metadata.maxStakingAutoEarnApr,
    opt_in_rewards: metadata.maxOptInRewardsAutoEarnApr,
  }[source]
  const texts = `Account.settings.autoEarn.${source === 'staking' ? 'staking' : 'optInRewards'}Pause`
  const close = () => void sheet.current?.dismiss()
  const pause = () => {
    metadata.toggleAutoEarnSource(source, false)
    trackEvent('Auto/Earn paused', { rewardsPaused: SOURCE_NAMES[source] })
    close()
  }
  return (
    <BottomSheet ref={sheet} title={t(`${texts}Title`)}>
      <Text type="body2" tone="neutral" textAlign="center">
        <Trans
          i18nKey={`${texts}Description`}
          values={{ percent: formatPercentage(percent) }}
          components={DESCRIPTION}
        />
      </Text>
      <Layout gap={3} spacingTop={7}>
        <Button text={t('Account.settings.autoEarn.noKeepEarning')} onPress={close} />
        <Button emphasis="medium" text={t('Account.settings.autoEarn.yesPause')} onPress={pause} />
      </Layout>
    </BottomSheet>
  )
}
