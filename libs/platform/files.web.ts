import type { PickedFile } from './pickers'

/** What the user has photographed or chosen, by the address under which the page can show it. */
const files = new Map<string, Blob>()

export const keepFile = (file: Blob) => {
  const uri = URL.createObjectURL(file)
  files.set(uri, file)
  return uri
}

export const deleteFile = async (uri: string) => {
  URL.revokeObjectURL(uri)
  files.delete(uri)
}

export const deletePickedFiles = async () => [...files.keys()].forEach(deleteFile)

export const toFormFile = async ({ uri, name, type }: PickedFile): Promise<Blob> => {
  const file = files.get(uri)
  if (!file) throw new Error('The file has been deleted')
  return new File([file], name, { type })
}
