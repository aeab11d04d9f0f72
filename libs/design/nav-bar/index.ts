export { NAV_BAR_MIN_HEIGHT } from './constants'
export { NavBar, type NavBarProps } from './NavBar'
export { NavBarHeightProvider, useNavBarHeight } from './NavBarHeight'
export { NavBarProvider } from './NavBarProvider'
