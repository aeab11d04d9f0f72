import { sdkPrivateStore$ } from './stores'
import { useSyncBehaviorSubject } from './useSyncBehaviorSubject'

/** All that follows from the user's choice. */
export const useFundingSDKInternalStore = () => useSyncBehaviorSubject(sdkPrivateStore$)

/** The methods of the chosen asset; absent until they are known. */
export const useFundingSDKMethods = () => useSyncBehaviorSubject(sdkPrivateStore$, it => it.sdkMethods)

/** The chosen method; absent while there is none. Its `asset` tells whether it is the one that the screen names. */
export const useFundingSelectedSDKMethod = () =>
  useSyncBehaviorSubject(sdkPrivateStore$, it => it.selectedSDKMethod)
