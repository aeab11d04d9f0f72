import { ListState } from '@veltra/common-components/list-state'
import { MarketItemSkeleton } from '@veltra/common-components/market-rows/MarketItemSkeleton'

const SKELETON = <MarketItemSkeleton spacingHorizontal={4} spacingVertical={4} />
const noRows = () => null

/** Stands in the place of markets that load, or could not be loaded. */
export const MissingMarkets = ({ hasFailed, retry }: { hasFailed: boolean; retry: () => void }) => (
  <ListState of={{ isError: hasFailed, refetch: retry }} empty="" skeleton={SKELETON}>
    {noRows}
  </ListState>
)
