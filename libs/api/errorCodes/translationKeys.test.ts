import { expect, it } from 'vitest'
import { isErrorFalsySession, isSessionBlocked } from './sessionEnd'
import {
  convertErrorCodeToTranslationKey,
  convertFuturesErrorCodeToTranslationKey,
  GEORESTRICTION_REGEX,
  startCaseErrorCode,
} from './translationKeys'

it('makes a key of an error, and readable words of the key', () => {
  const key = convertErrorCodeToTranslationKey('General:Invalid arguments:orderID 12')
  expect(key).toBe('General_Invalid_arguments_orderID_12')
  expect(startCaseErrorCode(key)).toBe('Invalid Arguments Order ID 12')
  expect(startCaseErrorCode('Unknown')).toBe('Unknown')
})

it('finds the pair and the region of a restriction', () => {
  const message = 'Account:Invalid permissions:XBTUSD trading restricted for US:CA.'
  expect(GEORESTRICTION_REGEX.exec(convertErrorCodeToTranslationKey(message))?.slice(1)).toEqual([
    'XBTUSD',
    'US',
  ])
})

it('has one text for the futures errors without one of their own', () => {
  expect(convertFuturesErrorCodeToTranslationKey('BAD_PRICE')).toBe('FuturesOrderErrors.BAD_PRICE')
  expect(convertFuturesErrorCodeToTranslationKey('')).toBe('FuturesOrderErrors.GENERIC')
  expect(convertFuturesErrorCodeToTranslationKey('Market in maintenance')).toContain('Service_Unavailable')
})

it('knows the messages of an ended session', () => {
  expect(isErrorFalsySession(new Error('General:Invalid CSRF'))).toBe(true)
  expect(isErrorFalsySession(new Error('general:invalid csrf'))).toBe(false)
  expect(isErrorFalsySession(new Error('Risk:Session blocked'))).toBe(true)
  expect(isSessionBlocked(new Error('General:No session'))).toBe(false)
  expect(isErrorFalsySession(undefined)).toBe(false)
})
