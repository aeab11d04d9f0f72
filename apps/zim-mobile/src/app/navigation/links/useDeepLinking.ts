import type { LinkingOptions, ParamListBase } from '@react-navigation/native'
import { useState } from 'react'
import { useSelector, useStore } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { approveDeviceLongToken } from '@veltra/authentication/authActions'
import type { RootState } from '@veltra/framework/state'
import { keepPlace } from '@veltra/navigation/place'
import { isBrowserMoving } from '@veltra/platform/browserBack'
import { createLinkConfig } from './config'
import { findPrivatePlace } from './findPrivatePlace'
import { findStart } from './findStart'
import { getAddress } from './getAddress'
import { createLinkSource } from './linkSource'
import { LINK_PREFIXES } from './ownLinks'
import { resolvePath } from './resolvePath'

/** Turns links into screens, and in a browser screens into addresses. Private screens need a signed-in user. */
export const useDeepLinking = (): LinkingOptions<ParamListBase> => {
  const { dispatch, getState } = useStore<RootState>()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  /** Whoever signs in next goes on to it. */
  const keepLink = (url: string) => {
    const place = isAuthenticatedSelector(getState()) ? undefined : findPrivatePlace(url)
    if (place) keepPlace(place)
  }
  const [source] = useState(() => createLinkSource(code => dispatch(approveDeviceLongToken(code)), keepLink))
  return {
    prefixes: LINK_PREFIXES,
    ...source,
    config: createLinkConfig(isSignedIn),
    getStateFromPath: (path, options) =>
      resolvePath(path, options, isSignedIn) ?? (isBrowserMoving() ? findStart() : undefined),
    getPathFromState: getAddress,
  }
}
