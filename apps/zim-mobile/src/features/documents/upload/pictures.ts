import { recordError } from '@veltra/app-shared/recordError'
import { deleteFile } from '@veltra/platform/files'

const uploads = new Set<Promise<unknown>>()

/** Keeps the user's pictures until this is over, though their screen may be gone before. */
export const keepPicturesFor = async <Result>(upload: Promise<Result>) => {
  uploads.add(upload)
  try {
    return await upload
  } finally {
    uploads.delete(upload)
  }
}

/** Pictures of documents don't stay on the device. */
export const deletePicture = async (uri: string) => {
  await Promise.allSettled(uploads)
  await deleteFile(uri).catch(recordError)
}
