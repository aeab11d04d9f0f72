/*
 * Builds a button from two layers: an outer View that holds the margins and the remaining view
 * props, and a Touchable inside it that holds the press, the accessibility and the visible box.
 * `useButtonLook` turns type, size and overrides into styles, and its `label` part goes straight
 * to `Label`.
 */
import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native'
import { Touchable, type TouchableProps } from '@veltra/design/touchable'
import { buildConfig } from '@veltra/framework/buildConfig'
import { addTestID } from './addTestID'
import { toMargins, useButtonLook, type ButtonLook, type ButtonSpace } from './buttonLook'
import { Label } from './Label'

export type ButtonProps = Omit<ViewProps, 'children'> &
  Pick<TouchableProps, 'feedbackIos' | 'feedbackAndroid' | 'feedbackIosIntensity'> &
  ButtonLook &
  ButtonSpace & {
    children?: ReactNode
    onPress?: () => void
    fullWidth?: boolean
    numberOfLines?: number
    left?: ReactNode
    right?: ReactNode
    /** Takes the place of the label. */
    content?: ReactElement
    paddingHorizontal?: number
    /**
     * Applied last to the Touchable, so it wins over the computed box and `paddingHorizontal`.
     * `style` goes to the outer View instead.
     */
    contentContainerStyle?: StyleProp<ViewStyle>
  }

/** The button of screens that take their colours from the palettes. */
export const Button = ({
  children,
  onPress,
  left,
  right,
  content,
  fullWidth,
  numberOfLines,
  paddingHorizontal,
  contentContainerStyle,
  feedbackIos,
  feedbackAndroid,
  feedbackIosIntensity,
  accessibilityLabel,
  testID,
  style,
  ...props
}: ButtonProps) => {
  // The look and space props are not taken out above, so `props` still carries them for
  // `useButtonLook` and `toMargins`.
  const { disabled = false, small } = props
  const { box, activeBackgroundColor, label } = useButtonLook(props)
  // Only a plain, non-empty string gives a name: "Sell" becomes "Sell button". With other children
  // the id has to come from `testID`.
  const testName = typeof children === 'string' && children ? `${children} button` : undefined
  // The margin starts at 4 for a small button and 8 otherwise, and a `space` in `props` replaces
  // it. `onPress` is wrapped so that the handler gets no event.
  return (
    <View
      {...props}
      style={[toMargins({ space: small ? 4 : 8, ...props }), fullWidth && styles.fullWidth, style]}
    >
      <Touchable
        accessible={!buildConfig.E2E_MODE}
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        accessibilityState={{ disabled }}
        testID={addTestID(testID ?? testName)}
        collapsable={false}
        onPress={() => onPress?.()}
        disabled={disabled}
        feedbackIos={feedbackIos}
        feedbackAndroid={feedbackAndroid}
        feedbackIosIntensity={feedbackIosIntensity}
        activeScale={0.98}
        activeOpacity={1}
        activeBackgroundColor={activeBackgroundColor}
        style={[styles.button, box, { paddingHorizontal }, contentContainerStyle]}
      >
        {left}
        {content ?? (
          <Label {...label} align="center" numberOfLines={numberOfLines}>
            {children}
          </Label>
        )}
        {right}
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  fullWidth: { width: '100%' },
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
})
