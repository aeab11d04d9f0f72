import type { RefObject } from 'react'
import type { TextInput } from 'react-native'

/** On phones a field of several lines grows by itself. */
export const useFittingHeight = (_input: RefObject<TextInput | null>, _lines: unknown) => undefined
