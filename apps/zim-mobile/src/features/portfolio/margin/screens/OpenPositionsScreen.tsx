import { useDispatch, useSelector } from 'react-redux'
import { createLoadingSelector } from '@veltra/framework/loading'
import { fetchBundledPositions } from '@veltra/margin/positions/actions'
import { OpenBundledPositionsPoller } from '@veltra/margin/positions/pollers'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { SectionScreen } from '../components/SectionScreen'
import { useOpenPositionsSection } from '../hooks/useOpenPositionsSection'

const isLoadingSelector = createLoadingSelector(fetchBundledPositions)

/** All open margin positions, or those of an asset. */
export const OpenPositionsScreen = () => {
  const dispatch = useDispatch()
  const params = useParams<Routes.PortfolioOpenPositions>()
  return (
    <SectionScreen
      section={useOpenPositionsSection(params?.assetId, true)}
      isLoading={useSelector(isLoadingSelector)}
      onRefresh={() => dispatch(fetchBundledPositions())}
    >
      <OpenBundledPositionsPoller />
    </SectionScreen>
  )
}
