import { createContext, use } from 'react'
import { of, type Observable } from 'rxjs'

export const NearScreenContext = createContext<Observable<boolean>>(of(true))

/**
 * Tells whether the row around is on the screen or about to come there. A row elsewhere has no need of live data. It is a
 * stream so that scrolling renders nothing.
 */
export const useNearScreen = () => use(NearScreenContext)
