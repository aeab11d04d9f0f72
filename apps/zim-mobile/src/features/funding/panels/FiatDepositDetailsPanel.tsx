import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows/HorizontalInfoRow'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'

/** All that is known of a deposit from a linked account. */
export const FiatDepositDetailsPanel = () => {
  const { t } = useTranslation()
  const { assetId, formattedAmount, infoList } = useParams<Routes.FiatDepositDetailsPanel>()
  return (
    <BottomSheet>
      <Layout align="center" gap={3} spacingBottom={6}>
        <AssetIcon asset={assetId} size="xl" />
        <Text textAlign="center">{t('Funding.deposit')}</Text>
        <ZimTextDuo
          type="heading4"
          textAlign="center"
          primaryText={formattedAmount}
          secondaryText={getCommonAssetName(assetId)}
        />
      </Layout>
      <Layout gap={5}>
        {infoList.map(([label, value]) => (
          <HorizontalInfoRow key={label} left={t(label)} right={value} />
        ))}
      </Layout>
    </BottomSheet>
  )
}
