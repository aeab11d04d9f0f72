import { StyleSheet, View, type ViewStyle } from 'react-native'
import { useSpacingStyle } from '../hooks'
import type { ContainerProps } from './ContainerBox'
import { ShadowView } from './ShadowView'
import { SHADOW_REACH, useContainerShadow, useContainerStyle } from './styles'

const SQUARE_TOP: ViewStyle = { borderTopLeftRadius: 0, borderTopRightRadius: 0, paddingTop: 0 }
const SQUARE_BOTTOM: ViewStyle = { borderBottomLeftRadius: 0, borderBottomRightRadius: 0, paddingBottom: 0 }

/**
 * A slice of a container that a list draws piece by piece. Its frame cuts the shadow off at the seams and reaches
 * beyond the container where the shadow has to show.
 */
const createSection = (slice: {
  frame?: ViewStyle
  content?: ViewStyle
  shadow: ViewStyle
  surface: ViewStyle
}) => {
  const Section = ({ children, paddingSize, elevation, testID, ...props }: ContainerProps) => {
    const { spacingStyle } = useSpacingStyle(props, undefined, 'padding')
    const style = useContainerStyle(paddingSize)
    const shadow = useContainerShadow({ elevation })
    return (
      <View style={[styles.frame, slice.frame, spacingStyle]} testID={testID}>
        <View style={[styles.content, slice.content]}>
          {shadow && (
            <ShadowView
              shadow={shadow}
              borderRadius={style.borderRadius}
              style={[styles.shadow, slice.shadow]}
            />
          )}
          <View style={[styles.surface, style, slice.surface]}>{children}</View>
        </View>
      </View>
    )
  }
  return Section
}

export const Top = createSection({
  frame: { marginTop: -SHADOW_REACH },
  content: { marginTop: SHADOW_REACH },
  shadow: { top: 0, bottom: -SHADOW_REACH },
  surface: SQUARE_BOTTOM,
})

export const Mid = createSection({
  shadow: { top: -SHADOW_REACH, bottom: -SHADOW_REACH },
  surface: { ...SQUARE_TOP, ...SQUARE_BOTTOM },
})

export const Bottom = createSection({
  frame: { marginBottom: -SHADOW_REACH },
  content: { marginBottom: SHADOW_REACH },
  shadow: { top: -SHADOW_REACH, bottom: 0 },
  surface: SQUARE_TOP,
})

const styles = StyleSheet.create({
  // The frames overlap their neighbours and must let presses through.
  frame: { overflow: 'hidden', pointerEvents: 'box-none' },
  content: { pointerEvents: 'box-none' },
  shadow: { position: 'absolute', left: 0, right: 0 },
  surface: { overflow: 'hidden' },
})
