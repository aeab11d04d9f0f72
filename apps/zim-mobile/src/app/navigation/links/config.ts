import type { LinkingOptions, ParamListBase } from '@react-navigation/native'
import { getHolders } from '@veltra/navigation/holders'
import { Routes } from '@veltra/navigation/Routes'
import { LINKS } from './table'

type Config = NonNullable<LinkingOptions<ParamListBase>['config']>
type Screens = Config['screens']

/** Lie below the screen that a link opens, so that the user can go back from it. */
const FIRST_SCREENS: Partial<Record<string, Routes>> = {
  [Routes.Root]: Routes.Main,
  [Routes.Balances]: Routes.Balances,
  [Routes.Account]: Routes.AccountMain,
  [Routes.Staking]: Routes.StakingSelectCurrency,
}

type Node = { path?: string; exact?: true; initialRouteName?: Routes; screens?: Record<string, Node> }

/** The links as React Navigation wants them: each screen within the routes that hold it. */
export const createLinkConfig = (isSignedIn: boolean): Config => {
  const root: Node = {}
  for (const { path, to, tab, isPrivate, parse } of LINKS) {
    if (isPrivate && !isSignedIn) continue
    let node = root
    for (const name of [...getHolders(to), ...(tab ? [tab] : []), to]) {
      node.screens ??= {}
      node = node.screens[name] ??= { initialRouteName: FIRST_SCREENS[name] }
    }
    Object.assign(node, { path, exact: true, parse })
  }
  return { initialRouteName: Routes.Root, screens: root.screens as Screens }
}
