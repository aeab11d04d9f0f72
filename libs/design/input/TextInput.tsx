/*
 * Builds the field that the password and search inputs wrap: a box with an optional icon, label,
 * prefix and addon around a `SteadyInput`, and an error or helper text below. What is typed first
 * passes the mask in `SteadyInput`; then `change` notes it in `useFieldText` and reports it to the
 * caller. `useFieldText` also gets the value, the placeholder and the focus, and returns the refs
 * for the input and its label.
 */
import { useState, type ReactNode, type Ref } from 'react'
import { StyleSheet, View, type TextInputProps as HostInputProps } from 'react-native'
import { Pressable } from '@veltra/platform/Pressable'
import type { GroupPosition } from '../groupPosition'
import { useSpacingStyle } from '../hooks'
import { ICON_SIZE } from '../icons/core/constants'
import type { IconComponent } from '../icons/core/createIconComponent'
import type { SpacingProps } from '../styleUtils'
import { Text } from '../text'
import { TEXT_TONE_MAP } from '../text/tones'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'
import { borderRadius, spacing } from '../tokens/metrics'
import { useZimBorderStyle } from './borderStyle'
import { InputError } from './InputError'
import { InputLabel } from './InputLabel'
import { KEEPS_FOCUS } from './keepsFocus'
import { applyMask, type MaskOptions, type MaskType } from './mask'
import { SteadyInput } from './SteadyInput'
import { toLabelOffset, useZimInputSizes, type InputSize } from './sizes'
import { useFieldText, type InputRef } from './useFieldText'
import { useInputTextStyle } from './useInputTextStyle'

/**
 * Takes the host input's props except those that mean something else here: `onChange` gets a text
 * instead of an event, and `disabled` and `readOnly` together decide what `editable` would.
 * `style` is left out; spacing props place the whole column.
 */
export type TextInputProps = SpacingProps &
  Omit<HostInputProps, 'onChange' | 'onChangeText' | 'editable' | 'style'> & {
    ref?: Ref<InputRef>
    /**
     * Gets the text after masking or cleaning, which may differ from what was typed.
     */
    onChange?: (text: string) => void
    label?: string
    /** A text shows below the field, `true` only marks it. */
    error?: string | boolean
    /** Shows below the field while there is no error. */
    helperText?: string
    icon?: IconComponent
    prefixText?: string
    /** Stands at the end of the field. */
    addon?: ReactNode
    size?: InputSize
    disabled?: boolean
    /** Puts the label at the start of the line and the text at its end. */
    zimDirection?: 'horizontal'
    /** Given by the group that the field stands in. */
    groupPosition?: GroupPosition
    /**
     * The place in a row of fields. Given, it also makes the field share the row's width, and
     * together with `groupPosition` it decides which corners are round.
     */
    horizontalGroupPosition?: GroupPosition
    /**
     * A mask needs both this and `maskOptions`. With one of them missing, `SteadyInput` falls back
     * to its default and only drops invisible characters; a mask replaces that default.
     */
    maskType?: MaskType
    maskOptions?: MaskOptions
  }

export const TextInput = ({
  ref,
  value,
  onChange,
  label,
  placeholder,
  error,
  helperText,
  icon: Icon,
  prefixText,
  addon,
  size = 'lg',
  multiline = false,
  readOnly = false,
  disabled = false,
  secureTextEntry = false,
  zimDirection,
  groupPosition,
  horizontalGroupPosition,
  accessibilityLabel,
  testID,
  maskType,
  maskOptions,
  onFocus,
  onBlur,
  textAlign,
  ...props
}: TextInputProps) => {
  const theme = useTheme()
  // Spacing goes to the outer column and the rest to the input. There it is spread after
  // `selectionColor`, `cursorColor` and the like, so a caller can override those, but not the
  // style, the focus handlers or the accessibility label, which come later.
  const { spacingStyle, restProps } = useSpacingStyle(props)
  const [isFocused, setIsFocused] = useState(false)
  const {
    input,
    label: raisedLabel,
    noteTyping,
  } = useFieldText({ ref, value, defaultValue: props.defaultValue, placeholder, isFocused })
  const sizes = useZimInputSizes(size)
  // Box and input share this height, so the input fills a box with one line.
  const { minHeight } = sizes

  const isInline = zimDirection === 'horizontal'
  // `true` gives an empty text: the border shows the error, no box appears, and a helper text
  // stays.
  const errorText = typeof error === 'string' ? error : ''
  // While an error box stands below, the bottom corners of the field aren't rounded.
  const corners = useZimBorderStyle(borderRadius[5], !!errorText, groupPosition, horizontalGroupPosition)
  // Room for the raised label above the text. The prefix is pushed down by the same amount to stay
  // level with it; an inline label needs none.
  const paddingTop = label && !isInline ? toLabelOffset(minHeight, multiline) : 0
  // Weaker only while `value` is empty and a placeholder is given.
  const textStyle = useInputTextStyle({ isStrong: !!value || !placeholder, isMultiline: multiline })

  const focus = () => input.current?.focus()
  // For the icon and the area around the input, where a press should lead into the text. Neither
  // is a tab stop or an element for screen readers, which find the input itself.
  const focusProps = {
    onPress: focus,
    onLongPress: focus,
    accessible: false,
    tabIndex: -1,
    disabled,
  } as const

  // The text is noted before it is reported, so the note is already there when the caller's
  // handler runs.
  const change = (text: string) => {
    noteTyping(text)
    onChange?.(text)
  }

  // The border is a layer of its own with `inset: 0`, so it takes no room and nothing shifts when
  // it appears; the focus outranks an error in its colour. The label starts raised if there is a
  // text or a placeholder, so neither has to share its place. `testID` sits on the area around the
  // input, so a lookup finds that wrapper and not the input.
  return (
    <View style={[styles.column, !!horizontalGroupPosition && styles.shared, spacingStyle]}>
      <View
        {...KEEPS_FOCUS}
        style={[styles.box, BOX[theme], corners, { minHeight }, disabled && styles.disabled]}
      >
        {(isFocused || !!error) && (
          <View
            style={[
              styles.border,
              corners,
              { borderColor: isFocused ? color.purple[500] : ERROR_BORDER[theme] },
            ]}
          />
        )}
        {Icon && (
          <Pressable {...focusProps} style={styles.icon}>
            <Icon.foundational color={color.grey[600]} size={ICON_SIZE.sm} spacingEnd={3} />
          </Pressable>
        )}
        <View style={styles.content}>
          {!!label && (
            <InputLabel
              ref={raisedLabel}
              label={label}
              isInline={isInline}
              isRaisedAtFirst={!!(value ?? props.defaultValue) || !!placeholder}
              {...sizes}
              onPress={focus}
            />
          )}
          {!!prefixText && (
            <View style={{ paddingTop }}>
              <Text>{prefixText}</Text>
            </View>
          )}
          <Pressable
            {...focusProps}
            style={[styles.area, isInline && styles.besideLabel, multiline && !!paddingTop && styles.lines]}
            testID={testID}
          >
            <SteadyInput
              ref={input}
              transform={maskType && maskOptions && (text => applyMask(text, maskOptions))}
              selectionColor={color.purple[500]}
              cursorColor={CURSOR[theme]}
              editable={!disabled && !readOnly}
              keyboardAppearance={theme}
              multiline={multiline}
              onChangeText={change}
              placeholder={placeholder}
              placeholderTextColor={TEXT_TONE_MAP.neutral[theme]}
              value={value}
              {...restProps}
              style={[
                textStyle,
                styles.input,
                multiline && styles.multiline,
                // The border of the field shows the focus.
                {
                  // Lines begin at the top, below the label if there is one.
                  paddingTop: paddingTop || (multiline ? spacing[3] : 0),
                  minHeight,
                  outlineWidth: 0,
                  textAlign: isInline ? 'right' : textAlign,
                },
              ]}
              onFocus={event => {
                // Drives the border and, through `useFieldText`, the label. `onFocus` was taken
                // out of `props`, so the caller's handler has to be called here.
                setIsFocused(true)
                onFocus?.(event)
              }}
              onBlur={event => {
                // Likewise calls the caller's handler by hand, once the field's own state is set.
                setIsFocused(false)
                onBlur?.(event)
              }}
              secureTextEntry={secureTextEntry}
              aria-disabled={disabled}
              // Never the text itself: it may be a password.
              accessibilityLabel={accessibilityLabel || label || placeholder}
            />
          </Pressable>
        </View>
        {addon}
      </View>
      {!!errorText && <InputError text={errorText} groupPosition={groupPosition} />}
      {!!helperText && !errorText && (
        <Text type="caption1" tone="neutral" spacingHorizontal={4}>
          {helperText}
        </Text>
      )}
    </View>
  )
}

/**
 * Looked up by theme name, like the two maps below, so another theme would need an entry in each.
 */
const BOX = {
  light: { backgroundColor: color.grey['opacity-8'] },
  dark: { backgroundColor: color.grey['opacity-16'] },
}
const CURSOR = { light: color.grey[1200], dark: color.grey[50] }
const ERROR_BORDER = { light: color.red[400], dark: color.red[500] }

/**
 * `overflow` on the box cuts its content off at the round corners. `minWidth: 0` lets the input
 * shrink in its row, which browsers otherwise refuse below its natural width. `border` ignores the
 * pointer, so presses pass through it.
 */
const styles = StyleSheet.create({
  column: { gap: spacing[1] },
  shared: { flex: 1 },
  box: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden', paddingHorizontal: spacing[4] },
  disabled: { opacity: 0.4 },
  border: { position: 'absolute', inset: 0, borderWidth: 2, pointerEvents: 'none' },
  // The icon of a pair is narrower than the others, yet the text has to stand below the label.
  icon: { alignSelf: 'stretch', justifyContent: 'center', minWidth: ICON_SIZE.sm + spacing[3] },
  content: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  // However long the label is in the user's language.
  besideLabel: { minWidth: '40%' },
  area: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  input: { flex: 1, minWidth: 0, padding: 0 },
  multiline: { paddingBottom: spacing[3] },
  // Lines are higher than the text in them, and the first one would touch the label.
  lines: { paddingTop: spacing[2] },
})
