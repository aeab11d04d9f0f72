import { useRoute } from '@react-navigation/native'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import type { Routes } from '@veltra/navigation/Routes'
import type {} from '../../routes'
import { SectionScreen } from '../components/SectionScreen'
import { useOpenOrdersSection } from '../hooks/useOpenOrdersSection'

/** All open spot orders of an asset. */
export const OpenOrdersScreen = () => {
  const { assetId } = useRoute().params as ParamsOf<Routes.PortfolioAssetOpenOrders>
  const section = useOpenOrdersSection(assetId, true)
  return (
    <SectionScreen section={section} isLoading={section.isLoading} onRefresh={() => section.fetch(true)} />
  )
}
