import type { PickedFile } from './pickers'

/** Where the camera, the pickers and the resizing leave their copies. */
const FOLDERS = ['Camera', 'DocumentPicker', 'ImageManipulator', 'ImagePicker']

const load = () => import('expo-file-system')

export const deleteFile = async (uri: string) => {
  const { File } = await load()
  const file = new File(uri)
  if (file.exists) file.delete()
}

/** Deletes the copies of all that the user has photographed or chosen. */
export const deletePickedFiles = async () => {
  const { Directory, Paths } = await load()
  for (const name of FOLDERS) {
    const folder = new Directory(Paths.cache, name)
    if (folder.exists) folder.delete()
  }
}

/** What a form takes for the file. */
export const toFormFile = async (file: PickedFile) => file as unknown as Blob
