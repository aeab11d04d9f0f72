import * as StoreReview from 'expo-store-review'
import { Linking } from 'react-native'
import { isAndroid } from './os'

/** Whether the app comes from a store, which updates it and takes ratings. */
export const hasStore = () => true

export const hasReviewAction = () => StoreReview.hasAction()
export const isReviewAvailable = () => StoreReview.isAvailableAsync()
export const requestReview = () => StoreReview.requestReview()

/** Opens the app's page in the platform's app store. */
export const openStorePage = async (storeId: string) => {
  const url = isAndroid ? `market://details?id=${storeId}` : `itms-apps://apps.apple.com/app/id${storeId}`
  await Linking.openURL(url)
}
