import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { NumberSummarizer } from '@veltra/app-shared/formatting'
import { seconds } from '@veltra/app-shared/utils/time'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Text } from '@veltra/design/text'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion/hooks'
import { useMarketParams } from '../hooks/useMarketParams'

const PRICE_INTERVAL = seconds(30)

/** What the market has traded in 24 hours, in the user's currency as in all lists. A future counts it in its quote. */
export const NavBarVolume = ({ volume }: { volume?: number }) => {
  const { baseSymbol: base, quoteSymbol, instrument } = useMarketParams()
  const summarize = useParameterizedSelector(NumberSummarizer, { base })
  const price = useAssetValueConvertPrice(instrument ? quoteSymbol : base, useSelector(quoteSelector), {
    throttleMs: PRICE_INTERVAL,
  })
  if (volume === undefined || price === null) return <SkeletonLoader.Text type="body2" width={40} />
  return (
    <Text type="body2" tone="neutral" numberOfLines={1}>
      {summarize(volume * price)}
    </Text>
  )
}
