import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { SectionScreen } from '../components/SectionScreen'
import { useOpenOrdersSection } from '../hooks/useOpenOrdersSection'

/** All open spot orders of an asset. */
export const OpenOrdersScreen = () => {
  const { assetId } = useParams<Routes.PortfolioAssetOpenOrders>()
  const section = useOpenOrdersSection(assetId, true)
  return (
    <SectionScreen section={section} isLoading={section.isLoading} onRefresh={() => section.fetch(true)} />
  )
}
