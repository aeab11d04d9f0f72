import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'

/** The market that the screen shows. It may change while the screen stays. */
export const useMarketParams = () => useParams<Routes.AssetPairDetails>()
