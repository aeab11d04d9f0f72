import type { Persistor } from 'redux-persist'

let persistor: Persistor | undefined

export const setPersistor = (ofStore: Persistor) => {
  persistor = ofStore
}

/** Writes at once what of the state is still waiting to be stored: who closes the app next would keep the old. */
export const storeState = async () => persistor?.flush()
