import { merge } from 'es-toolkit/object'
import type { TranslationTable } from '@veltra/framework/moduleManager'

type Tables = { [key: string]: string | Tables } | TranslationTable

/** One new table of all texts. Where two tables hold the same key, the later one wins. */
export const mergeTexts = (...tables: readonly Tables[]) =>
  tables.reduce<TranslationTable>((merged, table) => merge(merged, table), {})
