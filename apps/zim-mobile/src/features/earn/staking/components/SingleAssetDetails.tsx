import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useStakingInfoList } from '@veltra/earn/useStakingInfoList'

/** What a strategy pays, and when. */
export const SingleAssetDetails = ({ strategy }: { strategy: EarnStrategy }) => {
  const { t } = useTranslation()
  return (
    <Layout spacingHorizontal={5} spacingVertical={5} gap={5}>
      <Text type="heading5">
        {t('Staking.assetStakingDetails', { asset: getCommonAssetName(strategy.asset) })}
      </Text>
      {useStakingInfoList(strategy).map(({ label, value, tone }) => (
        <HorizontalInfoRow key={label} left={t(label)} right={value} rightTone={tone} />
      ))}
    </Layout>
  )
}
