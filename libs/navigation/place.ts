import type { NavigationState, PartialState } from '@react-navigation/native'

type Place = PartialState<NavigationState>['routes'][number]

let kept: { route?: Place; user?: string } = {}

/** Remembers where users were when they lost their session. A session that began in another tab may not say whose it is. */
export const keepPlace = (route?: Place, user?: string) => {
  kept = { route, user }
}

/** Where to lead them back after they have signed in. Whoever else signs in is led to nothing of theirs. */
export const takePlace = (user?: string) => {
  const { route, user: owner = user } = kept
  kept = {}
  return owner === user ? route : undefined
}
