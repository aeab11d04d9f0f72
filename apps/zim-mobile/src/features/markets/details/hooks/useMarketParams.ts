import { useRoute } from '@react-navigation/native'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import type { Routes } from '@veltra/navigation/Routes'

/** The market that the screen shows. It may change while the screen stays. */
export const useMarketParams = () => useRoute().params as ParamsOf<Routes.AssetPairDetails>
