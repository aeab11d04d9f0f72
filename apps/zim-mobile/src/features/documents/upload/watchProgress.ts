const PATIENCE_IN_MS = 60_000

/** Tells how far an upload is, and gives it up once nothing has moved for a minute; as a whole it may take longer. */
export const watchProgress = (onProgress: (part: number) => void) => {
  const controller = new AbortController()
  let timer: ReturnType<typeof setTimeout>
  const wait = () => {
    clearTimeout(timer)
    timer = setTimeout(() => controller.abort(new Error('The upload stands still')), PATIENCE_IN_MS)
  }
  wait()
  return {
    signal: controller.signal,
    report: ({ loaded, total }: ProgressEvent) => {
      wait()
      if (total > 0) onProgress(loaded / total)
    },
    stop: () => {
      clearTimeout(timer)
      controller.abort()
    },
  }
}
