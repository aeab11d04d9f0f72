/*
 * Adapts the properties and the handle of `Input` to the design system's own fields, so a caller
 * can swap one for the other. It picks `PasswordInput` or `TextInput` by `secureTextEntry` and
 * keeps just one state, whether the password is visible. The text itself stays with the caller.
 */
import { useImperativeHandle, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { PasswordInput, TextInput, type InputRef, type TextInputProps } from '@veltra/design/input'
import type { InputProps } from './Input'

export type InputToTextInputProps = InputProps & Pick<TextInputProps, 'groupPosition' | 'helperText'>

/** Takes the properties of an `Input` and draws the field of the design system. */
export const InputToTextInput = ({
  ref,
  label,
  value,
  onChangeText,
  secureTextEntry = false,
  secureEntryInitially,
  hasError,
  errorText,
  isLoading,
  groupPosition,
  helperText,
  maskType,
  maskOptions,
  ...props
}: InputToTextInputProps) => {
  const { t } = useTranslation()
  const field = useRef<InputRef>(null)
  // Only an explicit false shows the password at first; undefined leaves it hidden. It is read on
  // the first render alone.
  const [isVisible, setIsVisible] = useState(secureEntryInitially === false)

  useImperativeHandle(ref, () => ({
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
    clear: () => field.current?.clear(),
    // The handle speaks of hiding and the state of showing, hence the negation.
    useSecureEntry: isHidden => setIsVisible(!isHidden),
    getValue: () => '',
    setNativeProps: () => undefined,
  }))

  // Properties are handed on by name, so a new one reaches the field only once it is added here or
  // below. A message in `errorText` takes precedence over the bare `hasError`, and loading makes
  // the field read-only.
  const shared = {
    ref: field,
    placeholder: label,
    value: value ?? '',
    onChange: onChangeText,
    error: errorText || hasError,
    readOnly: isLoading,
    autoFocus: props.autoFocus,
    autoComplete: props.autoComplete,
    textContentType: props.textContentType,
    returnKeyType: props.returnKeyType,
    onSubmitEditing: props.onSubmitEditing,
    maxLength: props.maxLength,
    onFocus: props.onFocus,
    onBlur: props.onBlur,
    groupPosition,
    helperText,
  }

  // The eye reports back into the same state that the handle sets, so the two cannot disagree.
  if (secureTextEntry) {
    return (
      <PasswordInput
        {...shared}
        visible={isVisible}
        onVisibilityChange={setIsVisible}
        showPasswordAccessibilityLabel={t('Inputs.showPassword')}
        hidePasswordAccessibilityLabel={t('Inputs.hidePassword')}
      />
    )
  }
  // Masks and keyboard settings are passed to the plain field only.
  return (
    <TextInput
      {...shared}
      keyboardType={props.keyboardType}
      autoCorrect={props.autoCorrect}
      autoCapitalize={props.autoCapitalize}
      maskType={maskType}
      maskOptions={maskOptions}
    />
  )
}
