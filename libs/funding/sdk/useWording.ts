import type { i18n as I18n, TFunction } from 'i18next'
import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { numberLocaleSelector } from '@veltra/app-shared/formatting/selectors'
import type { Wording } from '../methods/getTexts'

/**
 * Of "1-3 days" the end decides on the form of the noun, but "0-1 days" are no single day. i18next chooses it by itself for
 * numbers only.
 */
const getForms = (count: unknown, { services, language }: I18n): readonly string[] => {
  if (typeof count !== 'string') return ['']
  const end = Number(count.split('-').at(-1))
  return [services.pluralResolver.getSuffix(language, end === 1 ? 0 : end), '_other']
}

/** Tells keys without a text from others. */
export const createTranslate =
  (t: TFunction, i18n: I18n): Wording['t'] =>
  (key, params = {}) => {
    const known = getForms(params.count, i18n)
      .map(form => `${key}${form}`)
      .find(name => i18n.exists(name, params))
    return known && t(known, params)
  }

export const useWording = (): Wording => {
  const { t, i18n } = useTranslation()
  const locale = useSelector(numberLocaleSelector)
  return useMemo(() => ({ t: createTranslate(t, i18n), locale }), [t, i18n, locale])
}
