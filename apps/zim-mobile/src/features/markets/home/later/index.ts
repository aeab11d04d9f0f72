/** What the home screen shows and does once it is drawn. */
export { HomeBottomBanner } from './HomeBottomBanner'
export { HomeCompanions } from './HomeCompanions'
export { HomeWidgets } from '../widgets/HomeWidgets'
