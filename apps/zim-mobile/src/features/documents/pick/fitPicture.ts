import type { Picture } from '@veltra/platform/camera'
import { resizePicture } from '@veltra/platform/pictures'
import { deletePicture } from '../upload/pictures'

export const QUALITY = 0.8

/** The picture as it is, or a smaller one in its place where it is too large. */
export const fitPicture = async (picture: Picture, most: { width: number; height: number }) => {
  const scale = Math.min(most.width / picture.width, most.height / picture.height)
  if (scale >= 1) return picture
  const size = { width: Math.round(picture.width * scale), height: Math.round(picture.height * scale) }
  try {
    return await resizePicture(picture.uri, size, QUALITY)
  } finally {
    void deletePicture(picture.uri)
  }
}
