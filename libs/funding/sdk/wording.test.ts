/*
 * Checks how processing times read in US English, by the texts that i18NextService sets up, so
 * that the plural form createTranslate picks for a range is tested together with the wording.
 */
import i18next from 'i18next'
import { beforeAll, expect, it } from 'vitest'
import { i18NextService } from '@veltra/app-shared/intl/i18NextService'
import '@veltra/testing/startStore'
import { getProcessingTimeText } from '../methods/processingTimes'
import { createTranslate } from './useWording'

beforeAll(() => i18NextService.initialize('en-US'))

it.each([
  ['~10', '~ 10 minutes'],
  ['1', '1 minute'],
  ['1BDay-3BDay', '1-3 business days'],
  ['0BDay-1BDay', '0-1 business days'],
  ['instant', 'Instant'],
])('says of %s: %s', (time, text) => {
  expect(getProcessingTimeText(time, createTranslate(i18next.t, i18next))).toBe(text)
})
