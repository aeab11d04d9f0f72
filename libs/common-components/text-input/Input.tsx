/*
 * Draws a filled text field with its title, an optional accessory or button, and the message lines
 * below. `useInputText` holds the text and `useSecureEntry` holds whether it is hidden; the native
 * input, the eye and the imperative handle all work on these two states. A press anywhere on the
 * box focuses the input. Colours come from `INPUT_COLORS` by type, and an error overrides some of
 * them.
 */
import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react'
import {
  StyleSheet,
  View,
  type KeyboardTypeOptions,
  type StyleProp,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import type { InputRef } from '@veltra/design/input'
import { KEEPS_FOCUS } from '@veltra/design/input/keepsFocus'
import { SteadyInput } from '@veltra/design/input/SteadyInput'
import { layout, Typography, useThemeContext, type SvgIconName } from '@veltra/design/palette'
import { device } from '@veltra/platform/device'
import { isAndroid } from '@veltra/platform/os'
import { Pressable } from '@veltra/platform/Pressable'
import { useReadOut } from '@veltra/platform/readOut'
import { addTestID, Label } from '../legacy'
import { InputAccessory } from './InputAccessory'
import { InputButton, type InputButtonProps } from './InputButton'
import { INPUT_COLORS, InputContainer, type InputType } from './InputContainer'
import { InputTitle, type InputTitleProps } from './InputTitle'
import { useInputText, type InputTextProps } from './useInputText'
import { useSecureEntry } from './useSecureEntry'

const { SPACING } = layout

/**
 * What a caller's ref gets. The method `useSecureEntry` is a plain setter despite its name, not a
 * hook, so it may be called from event handlers.
 */
export type InputHandle = InputRef & {
  /** Hides or shows the text of a password field. */
  useSecureEntry: (isHidden: boolean) => void
}

export type InputProps = InputTitleProps &
  InputTextProps &
  Omit<TextInputProps, 'value' | 'onChangeText' | 'style'> & {
    ref?: Ref<InputHandle>
    /**
     * Chooses the colours. Whether the text can be edited is up to the `TextInputProps`.
     */
    type?: InputType
    /**
     * Wins over `secureTextEntry` for the starting state: with `secureTextEntry` and false here,
     * the password starts out shown and still has its eye.
     */
    secureEntryInitially?: boolean
    iconRight?: SvgIconName
    onIconPress?: () => void
    iconRightAccessibilityLabel?: string
    /**
     * Marks the field without a message. A non-empty `errorText` marks it by itself.
     */
    hasError?: boolean
    errorText?: string
    /** Keeps the room of the error, so that nothing moves when there is one. */
    alwaysShowErrorSpace?: boolean
    successText?: string
    isLoading?: boolean
    /**
     * Not drawn while the field is loading. Its label is put in capitals.
     */
    rightButton?: Pick<InputButtonProps, 'label' | 'onPress' | 'disabled'>
    prefixElement?: ReactNode
    suffixElement?: ReactNode
    marginBottom?: number
    borderTopLeftRadius?: number
    borderTopRightRadius?: number
    /**
     * Goes to the text input, while `style` goes to the filled box and not to the outer view that
     * carries `marginBottom`.
     */
    inputStyle?: StyleProp<TextStyle>
    style?: StyleProp<ViewStyle>
  }

/** On these phones a field keeps hiding its text, or showing it, until it is made anew. */
const KEEPS_SECURE_ENTRY = isAndroid && /^LG|LG Electronics|Motorola$/i.test(device.manufacturer)
/**
 * Replaces the caller's `keyboardType` while a password is shown. `visible-password` exists on
 * Android only, hence the other value elsewhere.
 */
const SHOWN_PASSWORD: KeyboardTypeOptions = isAndroid ? 'visible-password' : 'default'

/** A filled field with its label inside. */
export const Input = ({
  ref,
  label,
  labelIcon,
  labelComponent,
  subLabel,
  type = 'primary',
  initialValue,
  value,
  onChangeText,
  transformOnChangeText,
  secureTextEntry = false,
  secureEntryInitially,
  maskType,
  maskOptions,
  iconRight,
  onIconPress,
  iconRightAccessibilityLabel,
  hasError = false,
  errorText,
  alwaysShowErrorSpace = false,
  successText,
  isLoading = false,
  rightButton,
  prefixElement,
  suffixElement,
  keyboardType,
  keyboardAppearance = 'dark',
  marginBottom = 2 * SPACING,
  borderTopLeftRadius,
  borderTopRightRadius,
  inputStyle,
  scrollEnabled = false,
  style,
  testID,
  onFocus,
  onBlur,
  ...props
}: InputProps) => {
  const { theme } = useThemeContext()
  // Lets the surrounding `Pressable` and the handle reach the native input.
  const input = useRef<TextInput>(null)
  const [isFocused, setIsFocused] = useState(false)
  // Follows later changes of both properties, and is also set by the eye and the handle. Where
  // `KEEPS_SECURE_ENTRY` holds, the input's `key` depends on it, so React mounts a new input at
  // each switch; the text survives because it lives in `field`.
  const [isHidden, setIsHidden] = useSecureEntry({ secureTextEntry, secureEntryInitially })
  // `field.change` stores and reports its text as it is. The transform must therefore run before
  // it, which is why the input is given `field.transform` as well.
  const field = useInputText({
    initialValue,
    value,
    onChangeText,
    transformOnChangeText,
    maskType,
    maskOptions,
  })

  // There is no dependency list, so the handle is rebuilt after each render and its functions
  // belong to the latest one.
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
    // Empties the native input and the state. Without the second step `value` would still hold the
    // old text. `field.clear` itself does not call `onChangeText`.
    clear: () => {
      input.current?.clear()
      field.clear()
    },
    useSecureEntry: setIsHidden,
    // What is typed may be a password: it leaves the field only through `onChangeText`.
    getValue: () => '',
    // Does nothing, so the native input cannot be changed past the properties.
    setNativeProps: () => undefined,
  }))

  // Called on each render, even with no error, because a hook may not stand inside the condition
  // that draws the error line.
  const readOut = useReadOut(errorText)
  // An empty `errorText` counts as no error.
  const isInError = hasError || !!errorText
  const colors = INPUT_COLORS[type]
  // The accessory and the button are positioned absolutely and take no room in the layout. The box
  // has to keep wider padding on the right for them, or typed text would run underneath; a button
  // adds 8 points more.
  const hasAccessory = secureTextEntry || !!iconRight || !!rightButton
  // With `alwaysShowErrorSpace` and no error, the line is drawn with the filler `----`,
  // transparent and hidden from screen readers. It keeps the height of one line of text.
  const showsErrorLine = !!errorText || alwaysShowErrorSpace

  // The caller's remaining properties are spread before the field's own, so they cannot replace
  // `value`, `ref` or the handlers. Without a `testID`, one is made from the label: `Code` gives
  // `Code input`.
  return (
    <View {...KEEPS_FOCUS} style={{ marginBottom }}>
      <Pressable
        onPress={() => input.current?.focus()}
        // The field itself is what keys and screen readers reach.
        accessible={false}
        tabIndex={-1}
      >
        <InputContainer
          type={type}
          hasError={isInError}
          borderTopLeftRadius={borderTopLeftRadius}
          borderTopRightRadius={borderTopRightRadius}
          paddingRight={hasAccessory ? 12 * SPACING + (rightButton ? 8 : 0) : 2 * SPACING}
          style={[styles.container, isFocused && { borderBottomColor: theme[colors.label] }, style]}
        >
          <InputTitle
            label={label}
            labelIcon={labelIcon}
            labelComponent={labelComponent}
            subLabel={subLabel}
            color={isInError ? 'negative' : colors.label}
            iconColor={colors.label}
          />
          <View style={styles.row}>
            {prefixElement}
            <SteadyInput
              key={KEEPS_SECURE_ENTRY && isHidden ? 'secureInput' : 'input'}
              accessibilityLabel={label ?? props.placeholder}
              {...props}
              onFocus={event => {
                // Both focus handlers were taken out of `props`, so the caller's own has to be
                // called here by hand, after the state that colours the bottom line.
                setIsFocused(true)
                onFocus?.(event)
              }}
              onBlur={event => {
                setIsFocused(false)
                onBlur?.(event)
              }}
              ref={input}
              value={field.text}
              transform={field.transform}
              onChangeText={field.change}
              secureTextEntry={isHidden}
              keyboardType={secureTextEntry && !isHidden ? SHOWN_PASSWORD : keyboardType}
              keyboardAppearance={keyboardAppearance}
              placeholderTextColor={theme.inputPlaceholder}
              cursorColor={theme.primary}
              selectionColor={theme.primary}
              scrollEnabled={scrollEnabled}
              // The line below the field shows the focus.
              style={[styles.input, { color: theme[colors.text], outlineWidth: 0 }, inputStyle]}
              testID={addTestID(testID ?? (label && `${label} input`))}
            />
            {suffixElement}
          </View>
          <InputAccessory
            type={type}
            hasError={isInError}
            isLoading={isLoading}
            isPasswordHidden={secureTextEntry ? isHidden : undefined}
            onPasswordToggle={() => setIsHidden(!isHidden)}
            icon={iconRight}
            onIconPress={onIconPress}
            iconLabel={iconRightAccessibilityLabel}
          />
          {rightButton && !isLoading && (
            <InputButton {...rightButton} label={rightButton.label.toUpperCase()} top={label ? 16 : 0} />
          )}
        </InputContainer>
      </Pressable>
      {showsErrorLine && (
        <Label
          type="caption1"
          color="negative"
          aria-hidden={!errorText}
          {...readOut}
          style={[styles.message, !errorText && styles.unseen]}
        >
          {errorText || '----'}
        </Label>
      )}
      {!!successText && (
        <Label type="caption1" color="inputLabelPositive" style={styles.message}>
          {successText}
        </Label>
      )}
    </View>
  )
}

/**
 * `minWidth: 0` lets the input shrink beside a prefix or suffix instead of pushing it out.
 * `unseen` uses opacity because removing the line would give up its room.
 */
const styles = StyleSheet.create({
  container: {
    flexDirection: 'column',
    alignItems: 'stretch',
    paddingVertical: 2 * SPACING,
    paddingLeft: 2 * SPACING,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  input: { ...Typography.body2, flex: 1, minWidth: 0, padding: 0 },
  message: { marginTop: SPACING, marginHorizontal: 2 * SPACING },
  unseen: { opacity: 0 },
})
