/** Translation keys that stand in the list more than once. */
export const getKeyDuplicates = (keys: readonly string[]) => [
  ...new Set(keys.filter((key, index) => keys.indexOf(key) !== index)),
]
