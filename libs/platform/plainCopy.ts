const MAX_DEPTH = 5

type CopyOptions = {
  isSecret: (name: string) => boolean
  /** Stands where a secret was; without one nothing tells that there was any. */
  replacement?: string
  changeText?: (text: string) => string
}

/**
 * A copy for outside services: errors as texts, no functions, cut where it nests too deep, and without the fields whose
 * names tell that they are secret.
 */
export const copyPlainly = (value: unknown, options: CopyOptions, depth = 0): unknown => {
  const { isSecret, replacement, changeText = text => text } = options
  if (typeof value === 'string') return changeText(value)
  if (value instanceof Error) return changeText(`${value.name}: ${value.message}`)
  if (value instanceof Date) return value.toJSON()
  if (typeof value === 'function') return undefined
  if (typeof value !== 'object' || value === null) return value
  if (depth === MAX_DEPTH) return '…'

  const copy = (item: unknown) => copyPlainly(item, options, depth + 1)
  if (Array.isArray(value)) return value.map(copy)
  const fields = Object.entries(value)
    .filter(([name]) => replacement !== undefined || !isSecret(name))
    .map(([name, item]) => [name, isSecret(name) ? replacement : copy(item)])
  return Object.fromEntries(fields)
}
