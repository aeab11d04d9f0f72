import { expect, it } from 'vitest'
import { getCombinedProcessingTimeText, getProcessingTimeText } from './processingTimes'

const t = (key: string, params: { count?: unknown } = {}) =>
  [params.count, key.replace('FUNDING.PROCESSING_TIMES.', '').replace('X_', '')]
    .filter(it => it !== undefined)
    .join(' ')

it.each([
  ['instant', 'INSTANT'],
  ['~instant', 'NEAR_INSTANT'],
  ['<instant', '< INSTANT'],
  ['0', '0 MINUTES'],
  ['90', '90 MINUTES'],
  ['120', '2 HOURS'],
  ['2160', '36 HOURS'],
  ['1440', '1 DAYS'],
  ['P0D', 'SAME_DAY'],
  ['PT1,5H', '1.5 HOURS'],
  ['P1DT12H', '1 DAYS'],
  ['~PT30M', '~ 30 MINUTES'],
  ['1BDay-3BDay', '1-3 BUSINESS_DAYS'],
  ['1-3BDay', '1 MINUTES - 3 BUSINESS_DAYS'],
  ['instant-PT2H', 'INSTANT - 2 HOURS'],
  ['2BDay-soon', '2 BUSINESS_DAYS'],
  ['P2W', 'P2W'],
  ['soon', 'soon'],
])('reads %s as %s', (value, text) => expect(getProcessingTimeText(value, t)).toBe(text))

it.each([
  [['1BDay-3BDay', 'instant'], '0-3 BUSINESS_DAYS'],
  [['PT2H', 'PT30M'], '30 MINUTES - 2 HOURS'],
  [['5BDay', '10BDay'], '5-10 BUSINESS_DAYS'],
  [['instant', 'PT2H'], 'INSTANT - 2 HOURS'],
  [['~instant', 'instant'], 'NEAR_INSTANT'],
  [['soon', 'later'], 'soon'],
  [[], undefined],
])('says of %o together: %s', (values, text) => expect(getCombinedProcessingTimeText(values, t)).toBe(text))
