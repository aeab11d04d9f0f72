import type { FundingMode } from '@veltra/funding/fundingMode'
import { createStack } from '@veltra/navigation/createStack'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'
import { gatherScreens } from '../edition/gather'

const Stack = createStack(Routes.Funding, gatherScreens('funding'))

const FundingStart = lazyScreen(() =>
  import('../../features/funding/start/FundingStart').then(m => m.FundingStart),
)

/** Deposits and withdrawals, from the screen on that the asset and its methods ask for. */
export const FundingStackComponent = () => <FundingStart Stack={Stack} />

type FundingParams = { screen?: string; type?: FundingMode; assetId?: string }

/** A link may open another deposit while one is under way. */
export const getFundingId = ({ params }: { params?: object }) => {
  const { screen, type, assetId } = (params ?? {}) as FundingParams
  return screen ? undefined : [type, assetId].join()
}
