type Params = Record<string, unknown>

/** A path of the app's own scheme and of its site, with the screen that it opens. */
export interface Link {
  /** The pattern of the path, as React Navigation takes it. */
  path: string
  to: string
  /** Names the tab whose first screen has the tab's own name. */
  tab?: string
  /** Opens only for who is signed in. */
  isPrivate?: true
  /** The one-time secret that the link carries in its query. */
  secret?: string
  parse?: Record<string, (value: string) => string | undefined>
  /** The address that a browser shows for the screen, where it isn't the path itself. */
  getAddress?: (params: Params) => string
}

/** Stands for "none" in a link's path, as the pattern of markets needs an instrument. */
export const NO_INSTRUMENT = '__INVALID_INSTRUMENT__'
