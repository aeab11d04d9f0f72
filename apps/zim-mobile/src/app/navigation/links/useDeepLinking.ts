import type { LinkingOptions, ParamListBase } from '@react-navigation/native'
import { useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { approveDeviceLongToken } from '@veltra/authentication/authActions'
import { isBrowserMoving } from '@veltra/platform/browserBack'
import { findStart } from './findStart'
import { createLinkConfig } from './config'
import { getAddress } from './getAddress'
import { createLinkSource } from './linkSource'
import { LINK_PREFIXES } from './ownLinks'
import { resolvePath } from './resolvePath'

/** Turns links into screens, and in a browser screens into addresses. Private screens need a signed-in user. */
export const useDeepLinking = (): LinkingOptions<ParamListBase> => {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const [source] = useState(() => createLinkSource(code => dispatch(approveDeviceLongToken(code))))
  return {
    prefixes: LINK_PREFIXES,
    ...source,
    config: createLinkConfig(isSignedIn),
    getStateFromPath: (path, options) =>
      resolvePath(path, options, isSignedIn) ?? (isBrowserMoving() ? findStart() : undefined),
    getPathFromState: getAddress,
  }
}
