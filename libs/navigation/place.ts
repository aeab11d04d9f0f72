import type { NavigationState, PartialState } from '@react-navigation/native'

type Place = PartialState<NavigationState>['routes'][number]

let place: Place | undefined

/** Remembers where users were when they lost their session. */
export const keepPlace = (route: Place | undefined) => {
  place = route
}

/** Where to lead them back after they have signed in. */
export const takePlace = () => {
  const kept = place
  place = undefined
  return kept
}
