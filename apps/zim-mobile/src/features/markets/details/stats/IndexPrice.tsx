import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'
import { assetPairHasIndexSelector } from '@veltra/market-data/pairs/pairFacts'
import { useMarketParams } from '../hooks/useMarketParams'
import { usePriceFormatter } from '../hooks/usePriceFormatter'
import { Stat } from './Stat'

interface IndexPriceProps {
  indexPrice?: number
  isFutures?: boolean
  /** Stands alone in a row, with its unit in place of a label. */
  showCurrency?: boolean
}

/** The price of the market's index, for who is signed in. */
export const IndexPrice = ({ indexPrice, isFutures = false, showCurrency = false }: IndexPriceProps) => {
  const { t } = useTranslation()
  const { baseSymbol: base, quoteSymbol: quote } = useMarketParams()
  const formatter = usePriceFormatter()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const hasIndex = useParameterizedSelector(assetPairHasIndexSelector, { base, quote })
  if (!isSignedIn || !(hasIndex || (isFutures && indexPrice !== undefined))) {
    return showCurrency ? <Text tone="neutral">{DISPLAY_NULL_NUMBER}</Text> : null
  }

  const price = indexPrice === undefined ? undefined : formatter.format(indexPrice)
  if (!showCurrency) return <Stat label={t('AssetPairDetails.index')} values={[price]} />
  if (price === undefined) return <SkeletonLoader.Text type="label3" width={56} />
  return (
    <ZimTextDuo
      textAlign="right"
      tone="neutral"
      primaryText={price}
      secondaryText={getCommonAssetName(quote)}
    />
  )
}
