import type { ScrollViewProps } from 'react-native'

type Mode = ScrollViewProps['keyboardDismissMode']

/** The properties with which a scrolling view closes the keyboard, or leaves it open, while a finger moves it. */
export const getDragDismissal = (mode: Mode): ScrollViewProps => ({ keyboardDismissMode: mode })
