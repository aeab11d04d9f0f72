/**
 * Pull to refresh, given to a scroll view as its `refreshControl`. Lists that make their own from `onRefresh` get one
 * that does nothing in a browser.
 */
export { RefreshControl, type RefreshControlProps } from 'react-native'
