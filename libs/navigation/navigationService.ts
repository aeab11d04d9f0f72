import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
  type NavigationAction,
  type NavigationState,
  type PartialState,
  type Route,
} from '@react-navigation/native'
import { goInSteps } from './goInSteps'
import { createNavigateAction } from './navigateAction'
import type { ParamsArgument, RouteName } from './RouteParams'
import { getRouteBelow, getRouteState, type NavigationStateLike } from './routeHelpers'
import { Routes } from './Routes'

type NewState = NavigationState | PartialState<NavigationState>

/** Stays empty until the navigation container attaches itself. */
export const navigatorRef = createNavigationContainerRef()

export const isReady = () => navigatorRef.isReady() && navigatorRef.getRootState() !== undefined

/** Waits for the first screen, for instance until the user has unlocked the app. */
export const whenReady = async () => {
  if (!isReady()) await new Promise(resolve => navigatorRef.addListener('ready', resolve))
}

export const getCurrentRoute = (): Route<string> | undefined => navigatorRef.current?.getCurrentRoute()

export const isRouteInState = (
  name: string,
  state: NavigationStateLike | undefined = navigatorRef.current?.getRootState(),
) => getRouteState(state, name) !== null

/** Whether something lies beneath the current screen. From a tab, "back" would lead to the one beside it. */
export const hasWayBack = () => {
  const state = navigatorRef.current?.getRootState()
  return !!state && !!getRouteBelow(state)
}

export const resetRoot = (state: NewState) => navigatorRef.current?.resetRoot(state)

/** Every command passes here. What comes before the container is ready is dropped. */
const navigateWithOptions = (action: NavigationAction) => {
  if (isReady()) navigatorRef.dispatch(action)
}

/** Returns to the screen when it is open already, wherever it lies, and else opens it. */
const navigate = <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) => {
  if (!isReady()) return
  const go = () => navigatorRef.dispatch(createNavigateAction(navigatorRef.getRootState(), name, params))
  goInSteps({ navigator: navigatorRef, name, go, goLater: go })
}

/** For code outside screens. */
export const navigationService = {
  goBack: (source?: string) => navigateWithOptions({ ...CommonActions.goBack(), source }),
  navigate,
  navigateWithOptions,
  setParams: (params: object) => navigateWithOptions(CommonActions.setParams(params)),
  reset: (state: NewState) => navigateWithOptions(CommonActions.reset(state)),
  popToTop: () => navigateWithOptions(StackActions.popToTop()),
  getCurrentRoute,
  isRouteInState,
  isReady,
}

export const showStart = () => navigationService.reset({ index: 0, routes: [{ name: Routes.Root }] })

/** The same with one screen above. Nothing of what was open remains. */
export const showAboveStart = <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
  navigationService.reset({ index: 1, routes: [{ name: Routes.Root }, { name, params }] })
