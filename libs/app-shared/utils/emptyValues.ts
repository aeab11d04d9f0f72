/** Shared, so that "nothing" never looks new to what compares by identity. */
export const EMPTY_ARRAY: readonly never[] = Object.freeze([])
export const EMPTY_OBJECT: Readonly<Record<string, never>> = Object.freeze({})

/** Stand in where a hook needs a selector and there is nothing to select. */
export const DUMMY_SELECTOR_NULL = () => null
export const DUMMY_SELECTOR_UNDEFINED = () => undefined
