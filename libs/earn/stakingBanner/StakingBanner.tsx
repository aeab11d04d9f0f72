import { use, useEffect } from 'react'
import { Trans, useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { onFloatingPanelDismiss } from '@veltra/common-components/floating-panel/onFloatingPanelDismiss'
import { Button } from '@veltra/design/button'
import { Card } from '@veltra/design/card'
import { getFoundationalComponent } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { StakingBannerContext } from './StakingBannerContext'
import { useStakingOffer, type BoughtAsset } from './useStakingOffer'

const TEXTS = 'CreateTrade.OrderConfirmation.stakingBanner'

const RawText = getFoundationalComponent(Text)

const TITLE_PARTS = [
  <RawText key="text" />,
  // A part of a title, and none itself.
  <Text key="rate" type="heading5" tone="positive" accessibilityRole="text" aria-level={undefined} />,
  <RawText key="end" />,
]

interface StakingBannerProps extends BoughtAsset {
  /** True where the big form applies, for which the sheet makes room. */
  onBannerVisibilityChange: (isBig: boolean) => void
}

/** Invites who has just bought an asset to earn with it. */
export const StakingBanner = ({ onBannerVisibilityChange, ...bought }: StakingBannerProps) => {
  const { t } = useTranslation()
  const { orderBase } = bought
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { setStakingBanner, bottomSheetRef } = use(StakingBannerContext)
  const { kind, isOnChain, percentage, getStart } = useStakingOffer(bought)

  useEffect(() => {
    onBannerVisibilityChange(kind === 'big')
    setStakingBanner(kind)
    return () => setStakingBanner(undefined)
  }, [kind, setStakingBanner, onBannerVisibilityChange])

  if (!kind) return null
  const values = { percentage, asset: getCommonAssetName(orderBase) }
  const leadOn = (screen?: Routes) => {
    const start = getStart()
    bottomSheetRef?.current?.leadOn(() => {
      // The order form has a step of its own in a browser's history, which would close the next screen.
      dispatch(setShowTradeTicket(false))
      onFloatingPanelDismiss(() => navigate(Routes.Staking, { ...start, ...(screen && { screen }) }))
    })
  }
  const stake = () => {
    trackEvent('Stake Asset Pressed', { asset: orderBase, from: 'order filled' })
    leadOn()
  }
  const readMore = () => {
    trackEvent('Order Filled Learn More Opened')
    leadOn(Routes.WhatIsStaking)
  }
  if (kind === 'small') {
    const text = t(`${TEXTS}.${isOnChain ? 'stakeButton' : 'allocateButton'}`, values)
    return <Button emphasis="medium" spacingBottom={3} text={text} onPress={stake} />
  }
  return (
    <Card spacingBottom={7}>
      <Layout gap={4}>
        <Text type="heading5">
          <Trans
            i18nKey={`${TEXTS}.${isOnChain ? 'titleStake' : 'titleAllocate'}`}
            values={values}
            components={TITLE_PARTS}
          />
        </Text>
        <Text type="body2" tone="brand" accessibilityRole="link" onPress={readMore}>
          {t('Shared.learnMore')}
        </Text>
        <Button emphasis="medium" text={t(`${TEXTS}.${isOnChain ? 'stake' : 'allocate'}`)} onPress={stake} />
      </Layout>
    </Card>
  )
}
