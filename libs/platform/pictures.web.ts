import type { Picture } from './camera'
import { keepFile } from './files.web'

const load = async (uri: string) => {
  const image = new Image()
  image.src = uri
  await image.decode()
  return image
}

/** Fails when the file is no picture. */
export const measurePicture = async (uri: string): Promise<Picture> => {
  const { naturalWidth: width, naturalHeight: height } = await load(uri)
  return { uri, width, height }
}

export const takeFromCanvas = (canvas: HTMLCanvasElement, quality: number) =>
  new Promise<Picture>((resolve, reject) => {
    const { width, height } = canvas
    canvas.toBlob(
      file => (file ? resolve({ uri: keepFile(file), width, height }) : reject(new Error('No picture'))),
      'image/jpeg',
      quality,
    )
  })

export const resizePicture = async (
  uri: string,
  size: { width: number; height: number },
  quality: number,
) => {
  const canvas = Object.assign(document.createElement('canvas'), size)
  canvas.getContext('2d')?.drawImage(await load(uri), 0, 0, size.width, size.height)
  return takeFromCanvas(canvas, quality)
}
