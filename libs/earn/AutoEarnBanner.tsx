import { useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { Trans, useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { autoEarnEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import {
  STORAGE_KEY_AUTO_EARN_BANNER_LAST_TIME_VISIBLE as DISMISSED_AT,
  STORAGE_KEY_AUTO_EARN_BANNER_OFFERED as WAS_OFFERED,
} from '@veltra/app-shared/storageKeys'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Illustration } from '@veltra/common-components/illustration'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { Card } from '@veltra/design/card'
import { getFoundationalComponent } from '@veltra/design/Foundation'
import { DismissButton } from '@veltra/design/icon-button'
import { Layout } from '@veltra/design/layout'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { Text } from '@veltra/design/text'
import { syncStorageService } from '@veltra/framework/storage'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AutoEarnPromotionState, getPromotedApr, useAutoEarnPromotionState } from './autoEarn'
import { useAutoEarnMetadata } from './autoEarnQueries'

type AutoEarnBannerProps = Pick<SpacingProps, 'spacingBottom'> & {
  /** The user can close it for a while. */
  isDismissible: boolean
}

/** What is most likely on offer while nobody knows. */
const ALL_OFFERED = {
  isStakingAutoEarnAvailable: true,
  isOptInRewardsAutoEarnAvailable: true,
  isStakingAutoEarnActive: false,
  isOptInRewardsAutoEarnActive: false,
}

/** Invites to earn with all that the user holds. */
export const AutoEarnBanner = ({ isDismissible, spacingBottom }: AutoEarnBannerProps) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { name: pageName } = useRoute()
  const isEnabled = useSelector(autoEarnEnabledSelector)
  const [dismissedAt, setDismissedAt] = useState(() => syncStorageService.getNumber(DISMISSED_AT) ?? 0)
  const metadata = useAutoEarnMetadata({ enabled: isEnabled })
  const { isLoading, isPending, isError } = metadata
  const flow = useAutoEarnPromotionState(isLoading ? ALL_OFFERED : metadata, isDismissible && dismissedAt)
  const isWanted = isEnabled && flow !== AutoEarnPromotionState.Hidden
  const isDue = isWanted && !isLoading
  const isOffered = useAutoEarnPromotionState(metadata, false) !== AutoEarnPromotionState.Hidden
  const [wasOffered] = useState(() => syncStorageService.getBoolean(WAS_OFFERED) ?? true)
  useEffect(() => {
    if (isEnabled && !isLoading && !isPending) syncStorageService.set(WAS_OFFERED, isOffered)
  }, [isEnabled, isLoading, isPending, isOffered])
  useEffect(() => {
    if (isDue) trackEvent('Auto-Earn banner seen', { pageName })
  }, [isDue, pageName])
  // What lies below is pressed already, and must not move then.
  if (isWanted && isLoading && !isError && wasOffered) {
    return (
      <Layout spacingHorizontal={3} spacingBottom={spacingBottom}>
        <Card paddingSize="sm">
          <View style={styles.picture} />
        </Card>
      </Layout>
    )
  }
  if (!isDue || isPending) return null

  const open = () => {
    trackEvent('Auto-Earn banner pressed', { pageName: 'Portfolio Screen' })
    navigate(Routes.AutoEarnOnboarding, { flow })
  }
  const dismiss = () => {
    const now = Date.now()
    syncStorageService.set(DISMISSED_AT, now)
    setDismissedAt(now)
  }
  return (
    <Layout spacingHorizontal={3} spacingBottom={spacingBottom} testID={addTestID('autoEarnBanner')}>
      <Card paddingSize="sm" activeOpacity={0.7} onPress={open} testID={addTestID('autoEarnBannerTouchable')}>
        <Layout horizontal align="center" gap={3}>
          <Layout flex gap={1}>
            <Text type="label1">
              <Trans
                i18nKey="Portfolio.autoEarn.getUpToApr"
                values={{ percent: getPromotedApr(flow, metadata) }}
                components={[<RawText key="text" />, <Text key="rate" type="label1" tone="positive" />]}
              />
            </Text>
            <Text type="body2" tone="neutral">
              {t('Portfolio.autoEarn.earnAutomaticallyForHolding')}
            </Text>
          </Layout>
          <Illustration name="earn" style={styles.picture} />
        </Layout>
      </Card>
      {isDismissible && (
        <View style={styles.close}>
          <DismissButton hitSlop={16} onPress={dismiss} />
        </View>
      )}
    </Layout>
  )
}

const RawText = getFoundationalComponent(Text)

const styles = StyleSheet.create({
  picture: { width: 98, height: 98 },
  // Beside the card and not in it, since a button can't hold another.
  close: { position: 'absolute', top: 0, right: 0 },
})
