import { useTranslation } from 'react-i18next'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Text } from '@veltra/design/text'
import { useMarketParams } from '../hooks/useMarketParams'
import { usePriceFormatter } from '../hooks/usePriceFormatter'

export const NavBarPrice = ({ price }: { price?: number }) => {
  const { t } = useTranslation()
  const { instrument } = useMarketParams()
  const formatter = usePriceFormatter()
  if (price === undefined) return <SkeletonLoader.Text type="heading4" width={80} />
  return (
    // The largest text around, as it is what traders look for; yet no title.
    <Text type="heading4" accessibilityRole="text" aria-level={undefined} numberOfLines={1}>
      {instrument && (
        <Text type="body2" tone="neutral">
          {t('CreateTrade.trigger-price.mark')}{' '}
        </Text>
      )}
      {formatter.format(price)}
    </Text>
  )
}
