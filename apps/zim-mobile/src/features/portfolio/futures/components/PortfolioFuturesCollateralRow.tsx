import { memo } from 'react'
import { useSelector } from 'react-redux'
import { FUTURES_USD_CREDIT, getCommonAssetName, unitOfAsset } from '@veltra/api/assetNames'
import { percentFormatterSelector } from '@veltra/app-shared/formatting'
import type { NumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { trackEvent } from '@veltra/app-shared/tracking'
import { ListItem } from '@veltra/design/list-item'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { SectionSlice } from '../../components/SectionSlice'
import type { FuturesCollateral } from '../collateral'

const PERCENTS = {}

interface PortfolioFuturesCollateralRowProps extends FuturesCollateral {
  quote: string
  quoteFormatter: NumberFormatter
  isLast: boolean
}

/** An asset that secures the futures account. A credit has no page to open. */
export const PortfolioFuturesCollateralRow = memo(
  ({
    asset,
    balance,
    balanceInQuote,
    percent,
    quote,
    quoteFormatter,
    isLast,
  }: PortfolioFuturesCollateralRowProps) => {
    const { navigate } = useNavigation()
    const getAssetName = useSelector(AssetNameGetter)
    const percents = useParameterizedSelector(percentFormatterSelector, PERCENTS)
    const isCredit = asset === FUTURES_USD_CREDIT
    const unit = unitOfAsset(asset)
    const { getFormattedValue } = useGetFormattedValueAndCommonName({ assetId: unit })
    const open = () => {
      trackEvent('Futures Asset selected', { assetId: asset })
      navigate(Routes.PortfolioAsset, { assetId: asset })
    }
    return (
      <SectionSlice isLast={isLast}>
        <ListItem
          icon={<ListItem.AssetIcon asset={unit} />}
          spacingBottom={isLast ? 3 : undefined}
          onPress={isCredit ? undefined : open}
        >
          <ListItem.Left>
            <ListItem.LeftPrimaryLabel>{getAssetName(asset)}</ListItem.LeftPrimaryLabel>
            {percent !== undefined && (
              <ListItem.SecondaryLabel>{percents.format(percent)}</ListItem.SecondaryLabel>
            )}
          </ListItem.Left>
          <ListItem.Right>
            <ZimTextDuo
              textAlign="right"
              primaryText={getFormattedValue(balance)}
              secondaryText={getCommonAssetName(unit)}
            />
            {!!balanceInQuote && (
              <ZimTextDuo
                type="body2"
                tone="neutral"
                textAlign="right"
                primaryText={quoteFormatter.format(balanceInQuote)}
                secondaryText={quote}
              />
            )}
          </ListItem.Right>
        </ListItem>
      </SectionSlice>
    )
  },
)
