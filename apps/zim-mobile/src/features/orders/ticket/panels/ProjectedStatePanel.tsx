import { useTranslation } from 'react-i18next'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { Layout } from '@veltra/design/layout'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { LeverageStatus } from '@veltra/order-form/LeverageStatus'

/** How the margin account stands, and how it would with the order. */
export const ProjectedStatePanel = () => {
  const { t } = useTranslation()
  const state = useParams<Routes.ProjectedStatePanel>()
  return (
    <BottomSheet>
      <Layout gap={5}>
        <HorizontalInfoRow
          left={t('CreateTrade.marginSummary.currentLeverage')}
          right={<LeverageStatus status={state.currentStatus} leverage={state.currentLeverage} showStatus />}
        />
        <HorizontalInfoRow
          left={t('CreateTrade.marginSummary.projectedLeverage')}
          right={
            <LeverageStatus status={state.projectedStatus} leverage={state.projectedLeverage} showStatus />
          }
        />
      </Layout>
    </BottomSheet>
  )
}
