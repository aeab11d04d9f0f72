const LOOK_INTERVAL_IN_MS = 150
const PATIENCE_IN_MS = 10_000

type CodeReader = (video: HTMLVideoElement) => Promise<string | undefined>

type Detector = { detect: (source: HTMLVideoElement) => Promise<{ rawValue: string }[]> }
type DetectorClass = {
  new (options: { formats: string[] }): Detector
  getSupportedFormats: () => Promise<string[]>
}

export const drawFrame = (video: HTMLVideoElement) => {
  const canvas = document.createElement('canvas')
  canvas.width = video.videoWidth
  canvas.height = video.videoHeight
  const context = canvas.getContext('2d', { willReadFrequently: true })
  context?.drawImage(video, 0, 0)
  return { canvas, context }
}

/** The browser's own reader where there is one: it is faster and needs no code of ours. */
const createReader = async (): Promise<CodeReader> => {
  const { BarcodeDetector } = window as { BarcodeDetector?: DetectorClass }
  const formats = (await BarcodeDetector?.getSupportedFormats().catch(() => [])) ?? []
  if (BarcodeDetector && formats.includes('qr_code')) {
    const detector = new BarcodeDetector({ formats: ['qr_code'] })
    return async video => (await detector.detect(video))[0]?.rawValue
  }
  const { decodeQR } = await import('qr/decode.js')
  return async video => {
    const { canvas, context } = drawFrame(video)
    const image = context?.getImageData(0, 0, canvas.width, canvas.height)
    try {
      return image && decodeQR(image)
    } catch {
      // There is no code in the picture.
      return undefined
    }
  }
}

/** Large pictures would only hold up the search for a code. Of documents people have to read the small print. */
const WISHES = {
  code: { width: { ideal: 1280 } },
  picture: { width: { ideal: 9999 }, height: { ideal: 9999 } },
}

/** Shows the camera's picture in the video. Returns what ends it. */
export const startCamera = (
  video: HTMLVideoElement,
  { facing, purpose }: { facing: 'front' | 'back'; purpose: keyof typeof WISHES },
) => {
  let stream: MediaStream | undefined
  let isLeft = false
  const stop = () => stream?.getTracks().forEach(track => track.stop())
  const start = async () => {
    stream = await navigator.mediaDevices.getUserMedia({
      video: { facingMode: facing === 'front' ? 'user' : 'environment', ...WISHES[purpose] },
    })
    if (isLeft) return stop()
    video.srcObject = stream
    await video.play()
  }
  // Without a camera the picture stays black, as on a phone whose camera another app holds.
  start().catch(() => undefined)
  return () => {
    isLeft = true
    stop()
  }
}

/** Whether there is something to see, once the camera has had the time to start. */
export const hasPicture = async (video: HTMLVideoElement) => {
  if (video.videoWidth > 0) return true
  return new Promise<boolean>(resolve => {
    setTimeout(() => resolve(false), PATIENCE_IN_MS)
    video.addEventListener('loadeddata', () => resolve(true), { once: true })
  })
}

/** Looks for QR codes in the video's picture. Returns what ends it. */
export const watchForCodes = (video: HTMLVideoElement, onCode: (text: string) => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined
  let isLeft = false
  const look = async (read: CodeReader) => {
    const text = video.videoWidth && !video.paused ? await read(video).catch(() => undefined) : undefined
    if (isLeft) return
    if (text) onCode(text)
    timer = setTimeout(() => void look(read), LOOK_INTERVAL_IN_MS)
  }
  void createReader().then(read => (isLeft ? undefined : look(read)))
  return () => {
    isLeft = true
    clearTimeout(timer)
  }
}
