import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { HistoryIconButton } from '../../components/HistoryIconButton'

/** The bar over the page of an asset. */
export const PortfolioAssetHeader = ({ onHistoryPress }: { onHistoryPress: () => void }) => {
  const { goBack } = useNavigation()
  const { assetId } = useParams<Routes.PortfolioAsset>()
  const name = useSelector(AssetNameGetter)(assetId)
  return (
    <Screen.NavBar
      onBack={goBack}
      headerCenter={
        <Layout horizontal flex align="center" justify="center" gap={3}>
          <AssetIcon asset={assetId} />
          <Layout shrink>
            <ZimTextDuo
              accessibilityRole="header"
              numberOfLines={1}
              primaryText={name}
              secondaryText={getCommonAssetName(assetId)}
            />
          </Layout>
        </Layout>
      }
      headerRight={
        <HistoryIconButton label="Portfolio.assetHistory" spacingEnd={3} onPress={onHistoryPress} />
      }
    />
  )
}
