import { useState } from 'react'
import { useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { isAccountAwaitedSelector } from '@veltra/authentication/zimAuth'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import type { FundingMode } from '@veltra/funding/fundingMode'
import { createStack } from '@veltra/navigation/createStack'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { keepPlace } from '@veltra/navigation/place'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWaitingScreen } from '@veltra/navigation/WaitingScreen'
import { gatherScreens } from '../edition/gather'

const Stack = createStack(Routes.Funding, gatherScreens('funding'))

const FundingStart = lazyScreen(() =>
  import('../../features/funding/start/FundingStart').then(m => m.FundingStart),
)

/** A link to a deposit brings visitors, too. */
const SignInFirst = () => {
  const { replace } = useNavigation()
  const params = useParams<Routes.Funding>()
  useEffectOnce(() => {
    keepPlace([{ name: Routes.Funding, params }])
    replace(Routes.Login, { screen: Routes.AuthUsernamePasswordSignIn })
  })
  return null
}

const FundingRoad = () => {
  // Who is signed out on the way is led elsewhere.
  const [isSignedIn] = useState(useSelector(isAuthenticatedSelector))
  return isSignedIn ? <FundingStart Stack={Stack} /> : <SignInFirst />
}

/** Deposits and withdrawals, from the screen on that the asset and its methods ask for. */
export const FundingStackComponent = () => {
  const waitingScreen = useWaitingScreen()
  // Who is signed in needn't sign in again because the exchange is slow to say so.
  return useSelector(isAccountAwaitedSelector) ? waitingScreen : <FundingRoad />
}

type FundingParams = { screen?: string; type?: FundingMode; assetId?: string }

/** A link may open another deposit while one is under way. */
export const getFundingId = ({ params }: { params?: object }) => {
  const { screen, type, assetId } = (params ?? {}) as FundingParams
  return screen ? undefined : [type, assetId].join()
}
