import type { Picture } from './camera'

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
