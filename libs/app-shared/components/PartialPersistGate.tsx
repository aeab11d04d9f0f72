import { useSyncExternalStore, type ReactNode } from 'react'
import type { Persistor } from 'redux-persist'

interface Props {
  persistor: Pick<Persistor, 'getState' | 'subscribe'>
  /** Storage keys of the slices that the children don't need. */
  omitReducers: readonly string[]
  children: ReactNode
}

const hasPendingSlices = ({ persistor, omitReducers }: Omit<Props, 'children'>) =>
  persistor.getState().registry.some(key => !omitReducers.includes(key))

/** Holds its children back until the stored slices are read. */
export const PartialPersistGate = ({ persistor, omitReducers, children }: Props) => {
  const isWaiting = useSyncExternalStore(persistor.subscribe, () =>
    hasPendingSlices({ persistor, omitReducers }),
  )
  return isWaiting ? null : children
}
