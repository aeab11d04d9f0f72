import type { Selector } from '@veltra/framework/state'

/** Makes selectors of the fields of a slice that no lib declares. Each has its first value while the slice is missing. */
export const createFieldReader =
  <Slice extends object>(slice: string, initial: Slice) =>
  <Field extends keyof Slice>(field: Field): Selector<Slice[Field]> =>
  state => {
    const slices = state as unknown as Record<string, Partial<Slice> | undefined>
    return slices[slice]?.[field] ?? initial[field]
  }
