import { navigatorRef } from '@veltra/navigation/navigationService'
import { createLinkConfig } from './config'
import { getAddress } from './getAddress'
import { resolvePath } from './resolvePath'

/** What a link to the present screen would open for who is signed in. Forms above it are left out. */
export const findPlace = () => {
  const state = navigatorRef.current?.getRootState()
  return state && resolvePath(getAddress(state), createLinkConfig(true), true)?.routes
}
