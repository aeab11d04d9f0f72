import { mapValues } from 'es-toolkit/object'
import type { TFunction } from 'i18next'
import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import factors from '../texts/en.json'

type Texts = { readonly [name: string]: string | Texts }

const translate = <Table extends Texts>(t: TFunction, table: Table, path: string): Table =>
  mapValues(table, (text, name) => {
    const key = `${path}.${String(name)}`
    return typeof text === 'string' ? t(key) : translate(t, text as Texts, key)
  }) as Table

type Family = keyof typeof factors.Security

/** All texts of one screen, in the shape that its file has. */
export const useTextsOf = <Name extends Family>(name: Name): (typeof factors.Security)[Name] => {
  const { t } = useTranslation()
  return useMemo(() => translate(t, factors.Security[name], `Security.${name}`), [t, name])
}
