import type { NativeSyntheticEvent, TextInput, TextInputChangeEventData } from 'react-native'

export type TextChange = NativeSyntheticEvent<TextInputChangeEventData>

/** Phones send more than their types tell. */
type Sent = TextInputChangeEventData & { selection?: { start: number } }

/** Where the caret stands after a change that the user made. */
export const readCaret = ({ nativeEvent }: TextChange) =>
  (nativeEvent as Sent).selection?.start ?? nativeEvent.text.length

export const placeCaret = (input: TextInput | null, caret: number) => input?.setSelection(caret, caret)

/** Only the keyboards of computers delete what stands after the caret. */
export const isForwardDeletion = (_change: TextChange) => false
