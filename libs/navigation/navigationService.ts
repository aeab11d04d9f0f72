import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
  type NavigationAction,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native'
import { canOpenLink, openLink } from '@veltra/platform/links'
import type { ParamsArgument } from './RouteParams'
import { getRouteState, type NavigationStateLike } from './routeHelpers'
import type { Routes } from './Routes'

type NewState = NavigationState | PartialState<NavigationState>

/** Stays empty until the navigation container attaches itself. */
export const navigatorRef = createNavigationContainerRef()

export const isReady = () => navigatorRef.isReady() && navigatorRef.getRootState() !== undefined

export const getCurrentRoute = () => navigatorRef.current?.getCurrentRoute()

export const isRouteInState = (
  name: string,
  state: NavigationStateLike | undefined = navigatorRef.current?.getRootState(),
) => getRouteState(state, name) !== null

export const resetRoot = (state: NewState) => navigatorRef.current?.resetRoot(state)

/** Every command passes here. What comes before the container is ready is dropped. */
const navigateWithOptions = (action: NavigationAction) => {
  if (isReady()) navigatorRef.dispatch(action)
}

/** Returns to the screen when it is open already, wherever it lies; the kit by itself would open a second one. */
export const navigateAction = (name: string, params?: object) =>
  CommonActions.navigate(name, params, { pop: true })

const navigate = <Name extends Routes>(name: Name, ...[params]: ParamsArgument<Name>) =>
  navigateWithOptions(navigateAction(name, params ?? {}))

const openInDeviceBrowser = async (url: string, recordError: (error: unknown) => void) => {
  try {
    if (await canOpenLink(url)) await openLink(url)
    else recordError(new Error('The URL cannot be opened through Linking'))
  } catch (error) {
    recordError(error)
  }
}

/** For code outside screens. */
export const navigationService = {
  goBack: (source?: string) => navigateWithOptions({ ...CommonActions.goBack(), source }),
  navigate,
  navigateWithOptions,
  openInDeviceBrowser,
  setParams: (params: object) => navigateWithOptions(CommonActions.setParams(params)),
  reset: (state: NewState) => navigateWithOptions(CommonActions.reset(state)),
  popToTop: () => navigateWithOptions(StackActions.popToTop()),
  getCurrentRoute,
  isRouteInState,
  isReady,
}
