import type { RefObject } from 'react'
import type { ScrollView } from 'react-native'

/** Phones scroll what is only read by themselves. */
export const useScrollByKeys = (_scrollView: RefObject<ScrollView | null>) => undefined
