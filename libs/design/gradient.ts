import type { ViewStyle } from 'react-native'

/** The background of a view, written as in CSS. */
export const toGradientStyle = (gradient: string): ViewStyle => ({ experimental_backgroundImage: gradient })
