import { act, renderHook } from '@testing-library/react'
import i18next from 'i18next'
import { useState } from 'react'
import { beforeAll, expect, it } from 'vitest'
import { i18NextService } from '../i18NextService'
import { createCountriesIndex } from './createCountriesIndex'
import { useCountriesIndex } from './useCountriesIndex'
import { useCountryInput } from './useCountryInput'

beforeAll(() => i18NextService.initialize('en'))

it.each([
  ['the best match first', 'fra', 'FR'],
  ['words within a name', 'emirates', 'AE'],
  ['names without their accents', 'reunion', 'RE'],
  ['initials', 'uae', 'AE'],
  ['the name that its people use', 'usa', 'US'],
  ['codes before parts of words', 'us', 'US'],
  ['names with a letter missing', 'germny', 'DE'],
  ['further texts of a country', '49', 'DE'],
])('finds %s', (_, text, code) => {
  const { countries } = renderHook(() => useCountriesIndex()).result.current
  const list = Object.entries(countries).map(([id, name]) => ({ code: id, name }))
  const index = createCountriesIndex(list, { dialling: id => (id === 'DE' ? '49' : undefined) })
  expect(index.search(text, { limit: 10 })[0]?.item.code).toBe(code)
})

it('names and sorts countries in the current language', async () => {
  const { result } = renderHook(() => useCountriesIndex(undefined, ['AF']))
  expect(Object.values(result.current.countries).slice(0, 2)).toEqual(['Åland Islands', 'Albania'])
  await act(() => i18next.changeLanguage('de'))
  expect(Object.values(result.current.countries).slice(0, 2)).toEqual(['Ägypten', 'Ålandinseln'])
  await act(() => i18next.changeLanguage('en'))
})

it('lets the user type a country or pick it, and clears it when the text changes', () => {
  const { result } = renderHook(() => {
    const [countryCode, onChange] = useState<string | null>(null)
    return { countryCode, ...useCountryInput({ countryCode, onChange, exclusions: ['JP'] }) }
  })
  const type = (text: string) => act(() => result.current.onChangeText(text))

  type('fra')
  expect(result.current.options[0]).toEqual({ label: 'France', value: 'FR' })
  act(() => result.current.onSelect('FR'))
  expect(result.current).toMatchObject({ value: 'France', options: [] })

  type('Franc')
  expect(result.current).toMatchObject({ countryCode: null, value: 'Franc' })
  type('cote d’ivoire')
  expect(result.current.countryCode).toBe('CI')
  type('Japan')
  expect(result.current.countryCode).toBeNull()
  expect(result.current.options.map(option => option.value)).not.toContain('JP')
})
