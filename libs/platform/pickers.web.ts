import type { Picture } from './camera'
import { keepFile } from './files.web'
import type { PickedFile } from './pickers'
import { measurePicture } from './pictures.web'

export type { PickedFile } from './pickers'

export const pickFile = (types: readonly string[]) =>
  new Promise<PickedFile | undefined>(resolve => {
    const input = document.createElement('input')
    input.type = 'file'
    input.accept = types.join()
    input.oncancel = () => resolve(undefined)
    input.onchange = () => {
      const file = input.files?.[0]
      resolve(file && { uri: keepFile(file), name: file.name, type: file.type })
    }
    input.click()
  })

/** A page sees only what the user hands to it. */
export const requestPhotoPermission = async () => true

export const pickPhoto = async (_quality: number): Promise<Picture | undefined> => {
  const file = await pickFile(['image/*'])
  return file && measurePicture(file.uri)
}
