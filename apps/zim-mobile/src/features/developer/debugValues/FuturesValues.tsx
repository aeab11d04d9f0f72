import { useDispatch, useSelector } from 'react-redux'
import { recordError } from '@veltra/app-shared/recordError'
import { futuresApiService } from '@veltra/futures/api/service'
import {
  hasFuturesAccountSelector,
  hasFuturesSignInErrorSelector,
  isFuturesSignedInSelector,
} from '@veltra/futures/slice/access'
import { signOutOfFutures } from '@veltra/futures/slice/actions'
import { DebugRow } from './DebugRow'
import { Group } from './Group'

export const FuturesValues = () => {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(isFuturesSignedInSelector)
  const hasError = useSelector(hasFuturesSignInErrorSelector)
  if (!useSelector(hasFuturesAccountSelector)) return null

  const signOut = async () => {
    await futuresApiService.signOut().catch(recordError)
    dispatch(signOutOfFutures())
  }
  return (
    <Group title="Others">
      <DebugRow label="Futures signed in" value={isSignedIn} />
      <DebugRow label="Futures sign in error" value={hasError} />
      {isSignedIn && (
        <DebugRow label="Sign out from Futures" value={{ text: 'Sign out', onPress: () => void signOut() }} />
      )}
    </Group>
  )
}
