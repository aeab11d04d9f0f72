export { Input, type InputHandle, type InputProps } from './Input'
export { INPUT_BUTTON_WIDTH, InputButton, type InputButtonProps } from './InputButton'
export { InputContainer, type InputContainerProps, type InputType } from './InputContainer'
export { InputToTextInput, type InputToTextInputProps } from './InputToTextInput'
