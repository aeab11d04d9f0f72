import { StyleSheet } from 'react-native'
import {
  spacingToStyle,
  type Bleed,
  type SpacingMode,
  type SpacingProps,
  type SpacingStyle,
} from './styleUtils'

export { useTypeStyle } from './text/useTypeStyle'

const NO_SPACING: SpacingStyle = {}
const spacingStyles = new Map<string, SpacingStyle>()

/**
 * Splits a component's props into the style of its spacing props and the rest. Equal spacing gives the
 * identical record everywhere: nearly every element asks for one, and the few that exist are made once.
 */
export const useSpacingStyle = <Props extends SpacingProps>(
  props: Props,
  bleed?: Bleed,
  mode?: SpacingMode,
) => {
  const {
    spacing,
    spacingVertical,
    spacingHorizontal,
    spacingTop,
    spacingBottom,
    spacingStart,
    spacingEnd,
    ...restProps
  } = props
  const style = spacingToStyle(
    { spacing, spacingVertical, spacingHorizontal, spacingTop, spacingBottom, spacingStart, spacingEnd },
    bleed,
    mode,
  )
  const key = JSON.stringify(style)
  let spacingStyle = key === '{}' ? NO_SPACING : spacingStyles.get(key)
  if (!spacingStyle) {
    spacingStyle = StyleSheet.create({ style }).style
    spacingStyles.set(key, spacingStyle)
  }
  return { spacingStyle, restProps }
}
