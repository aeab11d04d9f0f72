/*
 * Draws a notice in the normal layout, with plain or translated text and an optional info icon.
 * After layout, the label's measured height decides its alignment: up to two lines are centred,
 * longer text is set to the left. It has no timer and does not hide itself; the parent decides
 * when it is there.
 */
import { useState } from 'react'
import { Trans, useTranslation } from 'react-i18next'
import {
  Dimensions,
  StyleSheet,
  useWindowDimensions,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { layout, useThemeContext, type PaletteKey } from '@veltra/design/palette'
import { Touchable } from '@veltra/design/touchable'
import { CircleIcon } from '../circle-icon'
import { Label, type LabelProps } from '../legacy/Label'

/**
 * Computed once when the module loads, so it does not change when the window does.
 */
export const DEPRECATED_TOAST_WIDTH = Dimensions.get('window').width - 16 * layout.SPACING

/**
 * Used both to set the label's line height and to count its lines, so the two stay in step.
 */
const LINE_HEIGHT = 16

export type DeprecatedToastProps = {
  /**
   * Ignored when `i18nKey` is given.
   */
  text?: string
  /** Of a text whose `Bold` and `Link` parts stand out. */
  i18nKey?: string
  i18nValues?: Record<string, string | number>
  showInfoIcon?: boolean
  onInfoIconPress?: () => void
  /**
   * With `auto` the box is as wide as its content needs.
   */
  width?: number | 'auto'
  style?: StyleProp<ViewStyle>
  labelStyle?: StyleProp<TextStyle>
  labelType?: LabelProps['type']
  onPress?: () => void
  /** These two are keys of the palette. */
  backgroundColor?: PaletteKey
  /**
   * Colours the text around `Bold` and `Link`, which keep colours of their own.
   */
  textColor?: PaletteKey
}

/**
 * A notice that stands in its place.
 * @deprecated Use `Notification`, or `ToastService` for what just happened.
 */
export const DeprecatedToast = ({
  text,
  i18nKey,
  i18nValues,
  showInfoIcon = false,
  onInfoIconPress,
  width = DEPRECATED_TOAST_WIDTH,
  style,
  labelStyle,
  labelType = 'labelItalic1',
  onPress,
  backgroundColor = 'toastBackground',
  textColor = 'toastTextColor',
}: DeprecatedToastProps) => {
  const { t } = useTranslation()
  const { theme } = useThemeContext()
  // Lines grow with the system's font size, so the height has to be divided by this too.
  const { fontScale } = useWindowDimensions()
  const [isLong, setIsLong] = useState(false)
  // A height of 48 at scale 1 is 48 / 16 = 3 lines, thus long; 64 at scale 2 is 64 / 16 / 2 = 2
  // and stays centred. Rounding absorbs fractions of a point. The count relies on `labelStyle`
  // leaving the line height alone. A new alignment does not alter the number of lines, so the
  // state settles.
  const countLines = ({ nativeEvent }: LayoutChangeEvent) =>
    setIsLong(Math.round(nativeEvent.layout.height / LINE_HEIGHT / fontScale) > 2)

  // Without `onPress` a plain `View` is drawn, so that the notice does not act as something to
  // press.
  const Box = onPress ? Touchable : View
  return (
    <Box
      onPress={onPress}
      activeOpacity={0.75}
      style={[styles.box, { width, backgroundColor: theme[backgroundColor] }, style]}
    >
      <Label
        type={labelType}
        color={textColor}
        align={isLong ? 'left' : 'center'}
        onLayout={countLines}
        style={[styles.label, width !== 'auto' && styles.wide, labelStyle]}
      >
        {i18nKey ? (
          <Trans
            i18nKey={i18nKey}
            values={i18nValues}
            components={{
              Bold: <Label type="labelItalic2" color="toastTextColor" />,
              Link: <Label type="labelItalic2" color="toastLinkColor" />,
            }}
          />
        ) : (
          text
        )}
      </Label>
      {showInfoIcon && (
        <CircleIcon
          name="InvestInfo"
          circleSize={16}
          size={12}
          iconColor="toastTextColor"
          circleColor="toastInfoCircleColor"
          accessibilityLabel={t('Shared.moreInformation')}
          onPress={onInfoIconPress}
          style={styles.icon}
        />
      )}
    </Box>
  )
}

/**
 * `wide` lets the label fill a box of given width, which makes its text wrap beside the icon. With
 * `auto` there is no set width to fill, so it is left out.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 2 * layout.SPACING,
    borderRadius: 8,
    overflow: 'hidden',
  },
  label: { lineHeight: LINE_HEIGHT },
  wide: { flex: 1 },
  icon: { marginLeft: 2 * layout.SPACING },
})
