/** The state of a slice whose feature is still to come. */
export type EmptySlice = Readonly<Record<string, never>>

const EMPTY_SLICE: EmptySlice = Object.freeze({})

/** Holds a slice's place in the state tree until its feature brings the real reducer. */
export const emptySliceReducer = (state: EmptySlice = EMPTY_SLICE): EmptySlice => state
