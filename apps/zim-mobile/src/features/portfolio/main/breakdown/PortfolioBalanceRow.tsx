import { memo, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { ListItem } from '@veltra/design/list-item'
import type { TextTone } from '@veltra/design/text'

export interface PortfolioBalanceRowProps {
  /** A key of the texts, or what stands in place of one. */
  title: ReactNode
  total?: ReactNode
  /** What has come of it. */
  variationValue?: ReactNode
  /** A key of the texts, or what stands in place of one. */
  variationLabel?: ReactNode
  /** Of a text. */
  variationColor?: TextTone
  isLoading?: boolean
  isLoadingMainValue?: boolean
  isLoadingVariationValue?: boolean
  onPress?: () => void
  disabled?: boolean
  testID?: string
}

const Skeleton = () => <SkeletonLoader.Text type="body2" width={80} />

/** One kind of account in the split of the portfolio. */
export const PortfolioBalanceRow = memo(
  ({
    title,
    total,
    variationValue,
    variationLabel,
    variationColor = 'primary',
    isLoading = false,
    isLoadingMainValue = isLoading,
    isLoadingVariationValue = isLoading,
    ...rowProps
  }: PortfolioBalanceRowProps) => {
    const { t } = useTranslation()
    const drawTotal = () => {
      if (isLoadingMainValue) return <Skeleton />
      if (!total) {
        return (
          <ListItem.SecondaryLabel>{t('Trades.Positions.emptyState.noItems.title')}</ListItem.SecondaryLabel>
        )
      }
      return typeof total === 'string' ? (
        <ListItem.RightPrimaryLabel>{total}</ListItem.RightPrimaryLabel>
      ) : (
        total
      )
    }
    const drawVariation = () => {
      if (isLoadingVariationValue) return <Skeleton />
      if (typeof variationValue !== 'string') return variationValue
      return (
        <ListItem.SecondaryLabel type="body2" tone={variationColor}>
          {variationValue}
        </ListItem.SecondaryLabel>
      )
    }
    return (
      <ListItem {...rowProps}>
        <ListItem.Left>
          {typeof title === 'string' ? (
            <ListItem.LeftPrimaryLabel>{t(title)}</ListItem.LeftPrimaryLabel>
          ) : (
            title
          )}
          {typeof variationLabel === 'string' ? (
            <ListItem.SecondaryLabel>{t(variationLabel)}</ListItem.SecondaryLabel>
          ) : (
            variationLabel
          )}
        </ListItem.Left>
        <ListItem.Right>
          {drawTotal()}
          {drawVariation()}
        </ListItem.Right>
      </ListItem>
    )
  },
)
