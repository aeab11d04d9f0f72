import { isEqual } from 'es-toolkit/predicate'
import { createLinkConfig } from './config'
import { readOwnLink } from './ownLinks'
import { resolvePath } from './resolvePath'

/** Whether a link leads elsewhere, or nowhere, for who isn't signed in. */
export const isForAccount = (url: string) => {
  const link = readOwnLink(url)
  if (link === undefined) return false
  const [place, placeOfVisitors] = [true, false].map(isSignedIn =>
    resolvePath(link, createLinkConfig(isSignedIn), isSignedIn),
  )
  return !isEqual(place, placeOfVisitors)
}
