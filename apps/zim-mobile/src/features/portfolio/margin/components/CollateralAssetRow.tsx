import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { formatPercentage } from '@veltra/app-shared/formatting'
import { DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { ListItem } from '@veltra/design/list-item'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { CollateralAsset } from '../collateral'

/** An asset with what it secures; a press opens its page. */
export const CollateralAssetRow = ({
  assetId,
  collateralValue,
  price,
  isPriceKnown,
  isLast,
}: CollateralAsset & { isPriceKnown: boolean; isLast: boolean }) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const quote = useSelector(quoteSelector)
  const getAssetName = useSelector(AssetNameGetter)
  const { getFormattedValue } = useGetFormattedValueAndCommonName({
    assetId: quote,
    decimalPrecision: 'display_decimals',
  })
  return (
    <ListItem
      icon={<ListItem.AssetIcon asset={assetId} />}
      spacingBottom={isLast ? 3 : undefined}
      onPress={() => navigate(Routes.PortfolioAsset, { assetId })}
    >
      <ListItem.Left>
        <ListItem.LeftPrimaryLabel>{getAssetName(assetId)}</ListItem.LeftPrimaryLabel>
      </ListItem.Left>
      <ListItem.Right>
        <ZimTextDuo
          textAlign="right"
          primaryText={isPriceKnown ? getFormattedValue(price) : DISPLAY_NULL_NUMBER}
          secondaryText={isPriceKnown ? getCommonAssetName(quote) : ''}
        />
        <ListItem.SecondaryLabel>
          {t('Portfolio.collateralPercent', { collateralValue: formatPercentage(collateralValue * 100) })}
        </ListItem.SecondaryLabel>
      </ListItem.Right>
    </ListItem>
  )
}
