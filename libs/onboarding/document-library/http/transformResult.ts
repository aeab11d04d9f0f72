import { toArgumentName } from '@veltra/api/address'

/** Adds each member under the name that it has in our code, too: `inquiry_ids` is also there as `inquiryIds`. */
export const transformResult = <Value>(value: Value, convertKey = toArgumentName): Value => {
  if (!value) return value
  const result: Record<string, unknown> = { ...value }
  for (const [key, element] of Object.entries(value))
    result[convertKey(key)] = typeof element === 'object' ? transformResult(element) : element
  return result as Value
}
