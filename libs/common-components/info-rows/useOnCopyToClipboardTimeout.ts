import { useEffect } from 'react'

const MARKED_FOR_MS = 1000

interface CopyMarker<Id> {
  /** What was copied last, null once its mark is gone. A record of its own for each copy begins the time anew. */
  copyId: Id | null
  resetCopyId: (copyId: null) => void
}

/** Ends the mark of what was just copied. */
export const useOnCopyToClipboardTimeout = <Id extends string | object>({
  copyId,
  resetCopyId,
}: CopyMarker<Id>) =>
  useEffect(() => {
    if (!copyId) return
    const timeout = setTimeout(resetCopyId, MARKED_FOR_MS, null)
    return () => clearTimeout(timeout)
  }, [copyId, resetCopyId])
