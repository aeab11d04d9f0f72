import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { getCommonAssetName, getInverseCommonAssetName } from '@veltra/api/assetNames'
import { isScreenWide } from '@veltra/app-shared/formatting/selectors'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text, type TextProps } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { HorizontalInfoRow } from '../info-rows'

/** One line of what is to be confirmed. The label is a key of the texts, and no two rows have the same. */
export type TransferDetail = readonly [
  label: string,
  value?: ReactNode,
  numberOfLines?: number,
  ellipsizeMode?: TextProps['ellipsizeMode'],
  tone?: TextProps['tone'],
]

export type ConfirmationViewProps = {
  /** The exchange's code. */
  assetId: string
  /** Formatted, without its unit. */
  amount: string
  title: string
  body?: ReactNode
  /** Stands above the rows. */
  infoListHeader?: ReactNode
  infoList?: readonly TransferDetail[]
  /** Stands below the rows. */
  children?: ReactNode
}

const LOOK = isScreenWide
  ? ({ iconSpacing: 7, title: 'heading4', amount: 'heading2' } as const)
  : ({ iconSpacing: 4, title: 'heading5', amount: 'heading4' } as const)

/** What the user checks before money moves. */
export const ConfirmationView = ({
  assetId,
  amount,
  title,
  body,
  infoListHeader,
  infoList = [],
  children,
}: ConfirmationViewProps) => {
  const { t } = useTranslation()
  const assetName = getCommonAssetName(assetId)
  return (
    <Screen.ScrollView>
      <Layout align="center" spacingTop={LOOK.iconSpacing}>
        <AssetIcon asset={getInverseCommonAssetName(assetId)} size="xl" />
      </Layout>
      <Text type={LOOK.title} textAlign="center" accessibilityRole="header" spacingTop={8}>
        {title}
      </Text>
      <ZimTextDuo
        type={LOOK.amount}
        textAlign="center"
        primaryText={amount}
        secondaryText={assetName}
        spacingTop={2}
        spacingBottom={5}
      />
      {!!body && (
        <Text tone="positive" textAlign="center" spacingTop={4} spacingHorizontal={5}>
          {body}
        </Text>
      )}
      <Layout spacingTop={10} spacingBottom={9} spacingHorizontal={5} gap={5}>
        {infoListHeader}
        {infoList.map(([label, value, numberOfLines, ellipsizeMode, tone]) => (
          <HorizontalInfoRow
            key={label}
            left={t(label)}
            right={value}
            rightNumberOfLines={numberOfLines}
            rightEllipsizeMode={ellipsizeMode}
            rightTone={tone}
            spacingBottom={3}
          />
        ))}
      </Layout>
      {children}
    </Screen.ScrollView>
  )
}
