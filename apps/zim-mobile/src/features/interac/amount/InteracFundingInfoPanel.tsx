import { useTranslation } from 'react-i18next'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { Layout } from '@veltra/design/layout'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'

/** All fees and limits of deposits by Interac, or of withdrawals. */
export const InteracFundingInfoPanel = () => {
  const { t } = useTranslation()
  const { infoList, type } = useParams<Routes.InteracFundingInfoPanel>()
  return (
    <BottomSheet title={t(`Funding.interac.amount.infoPanel.${type}Title`)}>
      <Layout gap={4}>
        {infoList?.map(([label, value]) => (
          <HorizontalInfoRow key={label} left={t(label)} right={value} />
        ))}
      </Layout>
    </BottomSheet>
  )
}
