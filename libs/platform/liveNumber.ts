import { useSharedValue, type SharedValue } from 'react-native-reanimated'

/** A number that changes with every frame, such as a scroll position, and is followed without a render. */
export type LiveNumber = SharedValue<number>

export const useLiveNumber = (): LiveNumber => useSharedValue(0)
