import { isEmptyObject } from 'es-toolkit/predicate'
import { useEffect, useState } from 'react'

export type Flags = Readonly<Record<string, unknown>>

export interface FlagSources {
  /** Reads the flags of now while a component draws. */
  useFlags?: () => Flags
  /** Loads them, where no hook can know them. */
  allFlags?: () => Promise<Flags>
}

const NO_FLAGS: Flags = {}
const useNoFlags = () => NO_FLAGS
const loadNoFlags = async () => NO_FLAGS

/** The host's flags, wherever it has them. */
export const useFlagsXPlatform = ({
  useFlags = useNoFlags,
  allFlags = loadNoFlags,
  captureException,
}: FlagSources & { captureException: (error: unknown) => void }) => {
  const current = useFlags()
  const [loaded, setLoaded] = useState(NO_FLAGS)
  const isKnown = !isEmptyObject(current)
  useEffect(() => {
    if (isKnown) return undefined
    let isShown = true
    allFlags().then(flags => isShown && setLoaded(flags), captureException)
    return () => {
      isShown = false
    }
  }, [isKnown, allFlags, captureException])
  return isKnown ? current : loaded
}
