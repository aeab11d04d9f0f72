import { setClipboardText } from './clipboard.web'
import type { Shared } from './share'

export type { Shared } from './share'

const isCancel = (error: unknown) => error instanceof Error && error.name === 'AbortError'

export const shareText = async (text: string, title = ''): Promise<Shared> => {
  // Few browsers on computers can share.
  if (!navigator.share) {
    await setClipboardText(text)
    return 'copied'
  }
  await navigator.share({ text, title }).catch(error => {
    if (!isCancel(error)) throw error
  })
  return 'offered'
}
