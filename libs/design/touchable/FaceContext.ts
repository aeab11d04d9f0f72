import { createContext } from 'react'

/**
 * Set around the face of a larger touchable, such as the icon button that opens a menu. A touchable in there that has
 * nothing to do itself leaves the press to the larger one.
 */
export const FaceContext = createContext(false)
