import type { RefObject } from 'react'
import type { ScrollView } from 'react-native'
import { useAnimatedRef } from 'react-native-reanimated'

/** A reference that animations can read too. */
export const useScrollViewRef = () => useAnimatedRef() as unknown as RefObject<ScrollView | null>
