import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { isZim } from '../flavour'
import { color } from '../tokens/colors'
import { Touchable, type TouchableProps } from '../touchable'

export type ListItemPressHandlerProps = Pick<
  TouchableProps,
  'onPress' | 'feedbackIos' | 'feedbackAndroid' | 'accessibilityState' | 'testID'
> & { style?: StyleProp<ViewStyle>; children?: ReactNode }

const RESTING: ViewStyle = {
  // A touchable changes its background only where the style has one.
  backgroundColor: color.transparent,
  // A list would clip a focus ring around the row.
  outlineOffset: -2,
}

const PRESSED = isZim
  ? { activeOpacity: 0.6 }
  : { activeOpacity: 1, activeBackgroundColor: color.grey['opacity-8'] }

export const ListItemPressHandler = ({ style, ...props }: ListItemPressHandlerProps) => (
  <Touchable {...PRESSED} {...props} style={[RESTING, style]} />
)
