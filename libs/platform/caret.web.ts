import type { TextInput } from 'react-native'
import type { TextChange } from './caret'

export type { TextChange } from './caret'

/** Where the caret stands after a change that the user made. */
export const readCaret = ({ target, nativeEvent }: TextChange) =>
  // Fields for an email address don't tell.
  (target as unknown as HTMLInputElement).selectionStart ?? nativeEvent.text.length

export const placeCaret = (input: TextInput | null, caret: number) => {
  const element = input as unknown as HTMLInputElement | null
  // Safari would move the focus as well.
  if (element !== document.activeElement || element?.selectionStart === null) return
  element?.setSelectionRange(caret, caret)
}

export const isForwardDeletion = ({ nativeEvent }: TextChange) =>
  (nativeEvent as unknown as InputEvent).inputType === 'deleteContentForward'
