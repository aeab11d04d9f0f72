import { useRef } from 'react'
import type { ScrollView } from 'react-native'

/** Animations run where all else runs in a browser, so any reference will do. */
export const useScrollViewRef = () => useRef<ScrollView>(null)
