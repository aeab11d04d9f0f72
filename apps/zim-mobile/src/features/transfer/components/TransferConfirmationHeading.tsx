import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'

interface TransferConfirmationHeadingProps {
  /** The exchange's code. */
  assetName: string
  /** A decimal text: a number would lose digits of large holdings. */
  amount: string
  title: string
}

export const TransferConfirmationHeading = memo(
  ({ assetName, amount, title }: TransferConfirmationHeadingProps) => {
    const { t } = useTranslation()
    const formatter = useParameterizedSelector(AssetFormatter, { assetId: assetName })
    return (
      <Layout align="center" gap={4} spacingVertical={7}>
        <AssetIcon asset={assetName} size="xl" />
        <Text type="heading5" textAlign="center" accessibilityRole="header">
          {title}
        </Text>
        <Text type="heading4" textAlign="center">
          {t('Transfer.Review.amount', {
            amount: formatter.format(amount),
            assetName: getCommonAssetName(assetName),
          })}
        </Text>
      </Layout>
    )
  },
)
