import { useTranslation } from 'react-i18next'
import { useScreenSize } from '@veltra/common-components/hooks/useScreenSize'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Text } from '@veltra/design/text'
import { useMarketParams } from '../hooks/useMarketParams'
import { usePriceFormatter } from '../hooks/usePriceFormatter'

/** Such as the price of a coin that is worth next to nothing. */
const LONG = 10

export const NavBarPrice = ({ price }: { price?: number }) => {
  const { t } = useTranslation()
  const { instrument } = useMarketParams()
  const { isScreenNarrow } = useScreenSize()
  const formatter = usePriceFormatter()
  if (price === undefined) return <SkeletonLoader.Text type="heading4" width={80} />
  const text = formatter.format(price)
  return (
    // The largest text around, as it is what traders look for; yet no title.
    <Text
      type={text.length > LONG ? 'heading5' : 'heading4'}
      accessibilityRole="text"
      aria-level={undefined}
      numberOfLines={1}
    >
      {instrument && !isScreenNarrow && (
        <Text type="body2" tone="neutral">
          {t('CreateTrade.trigger-price.mark')}{' '}
        </Text>
      )}
      {text}
    </Text>
  )
}
