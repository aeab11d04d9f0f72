import { useTranslation } from 'react-i18next'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { SectionSlice } from '../../components/SectionSlice'
import type { PortfolioSection } from '../../sections'
import type { CollateralAsset } from '../collateral'
import { CollateralAssetRow } from '../components/CollateralAssetRow'
import { useCollateralAssets } from './useCollateralAssets'

/** What secures the user's margin trading, asset by asset. */
export const useCollateralAssetsSection = (
  conversionFunctions: ConversionFunctions,
): PortfolioSection<CollateralAsset> => {
  const { t } = useTranslation()
  const assets = useCollateralAssets(conversionFunctions)
  return {
    title: t('Portfolio.collateralAssets'),
    data: assets,
    keyExtractor: ({ assetId }) => assetId,
    renderItem: ({ item, index }) => {
      const isLast = index === assets.length - 1
      return (
        <SectionSlice isLast={isLast}>
          <CollateralAssetRow {...item} isPriceKnown={conversionFunctions.loaded} isLast={isLast} />
        </SectionSlice>
      )
    },
  }
}
