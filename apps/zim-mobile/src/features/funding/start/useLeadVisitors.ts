import { useEffect, useState } from 'react'
import { useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { isAuthLoadingSelector } from '@veltra/authentication/zimAuth'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** Links to a deposit open for everybody, but without an account there is nothing to show. Who signs out is led elsewhere. */
export const useLeadVisitors = () => {
  const { replace } = useNavigation()
  const whenInFront = useWhenInFront()
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  const [wasSignedIn, setWasSignedIn] = useState(isAuthenticated)
  if (isAuthenticated && !wasSignedIn) setWasSignedIn(true)
  const isVisitor = !useSelector(isAuthLoadingSelector) && !isAuthenticated && !wasSignedIn
  const lead = useEffectEvent(async () => {
    if (await whenInFront()) replace(Routes.Login, { screen: Routes.AuthUsernamePasswordSignIn })
  })
  useEffect(() => {
    if (isVisitor) void lead()
  }, [isVisitor])
}
