import { useDispatch, useSelector } from 'react-redux'
import { fetchPositionsHistory } from '@veltra/margin/history/actions'
import { isPositionsHistoryLoadingInitiallySelector } from '@veltra/margin/history/selectors'
import { SectionScreen } from '../components/SectionScreen'
import { useClosedPositionsSection } from '../hooks/useClosedPositionsSection'

/** All closed margin positions, page by page. */
export const ClosedPositionsScreen = () => {
  const dispatch = useDispatch()
  return (
    <SectionScreen
      section={useClosedPositionsSection(true)}
      isLoading={useSelector(isPositionsHistoryLoadingInitiallySelector)}
      onRefresh={() => dispatch(fetchPositionsHistory())}
    />
  )
}
