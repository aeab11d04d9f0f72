import { useDispatch, useSelector } from 'react-redux'
import { createLoadingSelector } from '@veltra/framework/loading'
import { fetchPositionsHistory } from '@veltra/margin/history/actions'
import { SectionScreen } from '../components/SectionScreen'
import { useClosedPositionsSection } from '../hooks/useClosedPositionsSection'

const isLoadingSelector = createLoadingSelector(fetchPositionsHistory)

/** All closed margin positions, page by page. */
export const ClosedPositionsScreen = () => {
  const dispatch = useDispatch()
  return (
    <SectionScreen
      section={useClosedPositionsSection(true)}
      isLoading={useSelector(isLoadingSelector)}
      onRefresh={() => dispatch(fetchPositionsHistory())}
    />
  )
}
