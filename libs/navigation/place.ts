import type { NavigationState, PartialState } from '@react-navigation/native'

type Place = PartialState<NavigationState>['routes']

let kept: { routes?: Place; user?: string } = {}

/**
 * Remembers where users were when they lost their session, or where a link leads that needs one. Whose it is may not be
 * known, as of a session that began in another tab.
 */
export const keepPlace = (routes?: Place, user?: string) => {
  kept = { routes, user }
}

/** Where to lead them back after they have signed in. Whoever else signs in is led to nothing of theirs. */
export const getPlace = (user?: string) => {
  const { routes, user: owner = user } = kept
  return owner === user ? routes : undefined
}
