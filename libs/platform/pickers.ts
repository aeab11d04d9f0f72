import type { Picture } from './camera'
import { isAndroid } from './os'

export interface PickedFile {
  uri: string
  name: string
  type: string
}

/** Lets the user choose a file of these types. Nothing when they think better of it. */
export const pickFile = async (types: readonly string[]): Promise<PickedFile | undefined> => {
  const { getDocumentAsync } = await import('expo-document-picker')
  const { assets } = await getDocumentAsync({ type: [...types] }).catch((error: { code?: string }) => {
    // The second of two taps finds the files open already, and the first one gets the choice.
    if (error.code !== 'ERR_PICKING_IN_PROGRESS') throw error
    return { assets: null }
  })
  const file = assets?.[0]
  return file && { uri: file.uri, name: file.name, type: file.mimeType ?? '' }
}

/** Whether the user lets the app see at least some of their photos. Android asks for each by itself. */
export const requestPhotoPermission = async () => {
  if (isAndroid) return true
  const { requestMediaLibraryPermissionsAsync } = await import('expo-image-picker')
  return (await requestMediaLibraryPermissionsAsync()).granted
}

/** Lets the user choose a photo. The quality goes from 0 to 1. */
export const pickPhoto = async (quality: number): Promise<Picture | undefined> => {
  const { launchImageLibraryAsync, UIImagePickerPreferredAssetRepresentationMode: Representation } =
    await import('expo-image-picker')
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: 'images',
    quality,
    // iPhones keep photos in a format of their own, which few others can read.
    preferredAssetRepresentationMode: Representation.Compatible,
  })
  const photo = assets?.[0]
  return photo && { uri: photo.uri, width: photo.width, height: photo.height }
}
