/*
 * Hands clipboard calls on to Expo; writing drops the library's result and only tells when it is
 * done.
 */
import * as Clipboard from 'expo-clipboard'

export const getClipboardText = () => Clipboard.getStringAsync()
export const clipboardHasText = () => Clipboard.hasStringAsync()
export const setClipboardText = async (text: string) => void (await Clipboard.setStringAsync(text))
