import { useSyncExternalStore, type ReactNode } from 'react'
import type { Persistor } from 'redux-persist'

interface Props {
  persistor: Pick<Persistor, 'getState' | 'subscribe'>
  /** Storage keys of the slices that the children don't need. */
  omitReducers: readonly string[]
  /** Shown until then. */
  waiting?: ReactNode
  children: ReactNode
}

const hasPendingSlices = ({ persistor, omitReducers }: Pick<Props, 'persistor' | 'omitReducers'>) =>
  persistor.getState().registry.some(key => !omitReducers.includes(key))

/** Holds its children back until the stored slices are read. */
export const PartialPersistGate = ({ persistor, omitReducers, waiting = null, children }: Props) => {
  const isWaiting = useSyncExternalStore(persistor.subscribe, () =>
    hasPendingSlices({ persistor, omitReducers }),
  )
  return isWaiting ? waiting : children
}
