import { pickFile, type PickedFile } from '@veltra/platform/pickers'
import { measurePicture } from '@veltra/platform/pictures'
import { pickWithRetry } from './pickWithRetry'
import { useAcceptPicture } from './useAcceptPicture'

const TYPES = ['application/pdf', 'image/*']

/** Lets the user choose the file of a document. */
export const usePickDocument = () => {
  const acceptPicture = useAcceptPicture()

  const pickAndFit = async (): Promise<PickedFile | undefined> => {
    const file = await pickFile(TYPES)
    if (!file?.type.startsWith('image/')) return file
    // The exchange may read kinds of pictures that this device can't.
    const picture = await measurePicture(file.uri).catch(() => undefined)
    if (!picture) return file
    const accepted = await acceptPicture(picture)
    return accepted && { ...file, uri: accepted.uri }
  }
  return { pickDocument: () => pickWithRetry(pickAndFit) }
}
