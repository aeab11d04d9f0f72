import { Share } from 'react-native'

/** What became of the text: somewhere to send it was offered, or it can be pasted now, which the caller has to say. */
export type Shared = 'offered' | 'copied'

/** Fails when the phone can't share. Nothing tells whether the user then has sent the text. */
export const shareText = async (message: string, title = ''): Promise<Shared> => {
  await Share.share({ message, title }, { dialogTitle: title, subject: title })
  return 'offered'
}
