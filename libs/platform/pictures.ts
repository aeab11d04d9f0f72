import { Image } from 'react-native'
import type { Picture } from './camera'

/** Fails when the file is no picture. */
export const measurePicture = async (uri: string): Promise<Picture> => ({
  uri,
  ...(await Image.getSize(uri)),
})

/** A new picture of this size. The quality goes from 0 to 1. */
export const resizePicture = async (
  uri: string,
  size: { width: number; height: number },
  quality: number,
): Promise<Picture> => {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator')
  const image = await ImageManipulator.manipulate(uri).resize(size).renderAsync()
  return image.saveAsync({ compress: quality, format: SaveFormat.JPEG })
}
