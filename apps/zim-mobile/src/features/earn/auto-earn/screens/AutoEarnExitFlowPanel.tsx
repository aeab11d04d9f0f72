import { useEffect } from 'react'
import { Trans, useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { getPromotedApr } from '@veltra/earn/autoEarn'
import { useAutoEarnMetadata } from '@veltra/earn/autoEarnQueries'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'

const DESCRIPTION = [
  <Text key="text" type="body2" tone="neutral" />,
  <Text key="rate" type="label1" tone="positive" />,
]

/** Asks who is about to leave the flow whether they really want to. */
export const AutoEarnExitFlowPanel = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const { flow } = useParams<Routes.AutoEarnExitFlowPanel>()
  const percent = getPromotedApr(flow, useAutoEarnMetadata({ enabled: false }))
  const { closeFlow } = useNavigation()
  useEffect(() => trackEvent('Auto-Earn/Onboarding/Exit attempt'), [])

  const stay = () => {
    trackEvent('Auto-Earn/Onboarding/Retained')
    void sheet.current?.dismiss()
  }
  const leave = () => {
    trackEvent('Auto-Earn/Onboarding/Exit complete')
    closeFlow()
  }
  return (
    <BottomSheet ref={sheet} title={t('autoEarn.closeFlowTitle')}>
      <Text type="body2" tone="neutral" textAlign="center">
        <Trans i18nKey="autoEarn.closeFlowDescription" values={{ percent }} components={DESCRIPTION} />
      </Text>
      <Layout gap={3} spacingTop={7}>
        <Button text={t('autoEarn.startEarningNow')} onPress={stay} />
        <Button emphasis="medium" text={t('autoEarn.maybeLater')} onPress={leave} />
      </Layout>
    </BottomSheet>
  )
}
