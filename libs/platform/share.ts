import { Share } from 'react-native'
import { whenDrawn } from './whenDrawn'

/** What became of the text: somewhere to send it was offered, or it can be pasted now, which the caller has to say. */
export type Shared = 'offered' | 'copied'

/** Fails when the phone can't share. Nothing tells whether the user then has sent the text. */
export const shareText = async (message: string, title = ''): Promise<Shared> => {
  // A menu that offers this is still open. An iPhone would close the list of apps in its place, and keep the menu, unseen.
  await whenDrawn()
  await Share.share({ message, title }, { dialogTitle: title, subject: title })
  return 'offered'
}
