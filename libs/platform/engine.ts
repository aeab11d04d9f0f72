// Import this before all else: it adds what the phones' JavaScript engine lacks of the methods that our types know.
// What they don't know, such as `Object.groupBy`, lint and the types forbid.

type Compare = (one: unknown, other: unknown) => number
type TypedArray = Uint8Array

const addMissing = (prototype: object, methods: Record<string, unknown>) => {
  for (const [name, value] of Object.entries(methods)) {
    if (name in prototype) continue
    Object.defineProperty(prototype, name, { value, configurable: true, writable: true })
  }
}

addMissing(Array.prototype, {
  toSorted(this: readonly unknown[], compare?: Compare) {
    return [...this].sort(compare)
  },
})

addMissing(Object.getPrototypeOf(Uint8Array.prototype), {
  toReversed(this: TypedArray) {
    return this.slice().reverse()
  },
  toSorted(this: TypedArray, compare?: Compare) {
    return this.slice().sort(compare)
  },
  with(this: TypedArray, index: number, value: number) {
    if (this.at(index) === undefined) throw new RangeError(`No place ${index}`)
    const copy = this.slice()
    copy[index < 0 ? copy.length + index : index] = value
    return copy
  },
})

export {}
