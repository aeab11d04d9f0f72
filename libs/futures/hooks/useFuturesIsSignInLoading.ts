import { toCome } from '@veltra/framework/toCome'

/** Whether it is still open that the user gets into the futures account. */
export const useFuturesIsSignInLoading = toCome('The sign-in to futures, under way', () => false)
