import { isEqual } from 'es-toolkit/predicate'
import { createLinkConfig } from './config'
import { readOwnLink } from './ownLinks'
import { resolvePath } from './resolvePath'

/** What a link opens for who is signed in, if it leads elsewhere, or nowhere, for all others. */
export const findPrivatePlace = (url: string) => {
  const link = readOwnLink(url)
  if (link === undefined) return undefined
  const [place, placeOfVisitors] = [true, false].map(isSignedIn =>
    resolvePath(link, createLinkConfig(isSignedIn), isSignedIn),
  )
  return isEqual(place, placeOfVisitors) ? undefined : place?.routes
}
