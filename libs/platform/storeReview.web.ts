/*
 * Browser counterpart of the store review calls: the answers are fixed, and requests only go to
 * `logService`.
 */
import { logService } from './serviceLog'

export const hasStore = () => false

export const hasReviewAction = async () => true
export const isReviewAvailable = async () => true
export const requestReview = async () => logService('storeReview', 'requestReview')

export const openStorePage = async (storeId: string) =>
  logService('storeReview', 'openStorePage', { storeId })
