import type { TranslationTable } from '@veltra/framework/moduleManager'

type Tables = { [key: string]: string | Tables } | TranslationTable

const mergeInto = (target: TranslationTable, source: Tables) => {
  for (const [key, value] of Object.entries(source)) {
    const known = target[key]
    if (typeof value === 'string') target[key] = value
    else target[key] = mergeInto(typeof known === 'object' ? known : {}, value)
  }
  return target
}

/** One new table of all texts. Where two tables hold the same key, the later one wins. */
export const mergeTexts = (...tables: readonly Tables[]) => tables.reduce<TranslationTable>(mergeInto, {})
