import { FEATURES } from '../../edition/gather'

export const LINKS = FEATURES.flatMap(({ links = [] }) => links)

/** Old paths, and what takes the place of private ones. */
const ALIASES = {
  signedIn: new Map([['goToStakeAssets', 'goToBalances/earn']]),
  signedOut: new Map([['goToStake', 'goToBalances']]),
}

export const resolveAlias = (path: string, isSignedIn: boolean) =>
  ALIASES[isSignedIn ? 'signedIn' : 'signedOut'].get(path) ?? path
