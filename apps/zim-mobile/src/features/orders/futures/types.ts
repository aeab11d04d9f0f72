/** The assets of a market by their exchange codes. */
export interface PairProps {
  base: string
  quote: string
}

/** Whether the inputs change an open order instead of a new one. */
export interface EditingProps {
  isEditing?: boolean
}
