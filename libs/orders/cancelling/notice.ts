import i18next from 'i18next'
import { findReason, getApiErrorCode } from '@veltra/api/errorCodes'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { RootState } from '@veltra/framework/state'
import {
  describeExplanation,
  explainError,
  getMessageToShow,
} from '@veltra/market-data/errorAlerts/explainError'
import type { CancelEnd } from '@veltra/order-form/cancellation'
import { describeRest, describeTrade } from '../describeTrade'

const TEXTS = 'CreateTrade.OrderConfirmation'

/** What takes back why orders weren't canceled, once that is tried again. */
export const CANCELLATION = 'cancellation'

type Texts = Pick<Parameters<typeof ToastService.show>[0], 'title' | 'text' | 'tone'>

const say = (key: string): Texts => ({
  title: i18next.t(`${key}.title`),
  text: i18next.t(`${key}.message`),
  tone: 'negative',
})

const sayWhyNot = (error: unknown, state: RootState): Texts => {
  const general = i18next.t('Errors.notCanceled.message')
  const explanation = explainError(getMessageToShow(error) ?? '', state)
  const text = explanation
    ? describeExplanation(explanation, general)
    : (findReason(getApiErrorCode(error)) ?? general)
  return { ...say('Errors.notCanceled'), text }
}

/** Of the only order that was to be canceled. */
const sayOne = (end: CancelEnd, state: RootState, pair: string): Texts => {
  switch (end.name) {
    case 'canceled': {
      const [base = '', quote = ''] = pair.split('/')
      const isKnown = !!quote && end.outcome?.rest === 'canceled'
      return {
        title: i18next.t(`${TEXTS}.orderCanceledAlert`),
        text: isKnown ? describeRest(end.outcome, { base, quote }, state) : undefined,
      }
    }
    case 'filled': {
      const trade = describeTrade(end.outcome, pair, state)
      return {
        title: i18next.t(`${TEXTS}.filledInstead.title`),
        text: i18next.t(`${TEXTS}.filledInstead.${trade ? 'message' : 'unseen'}`, { trade }),
        tone: 'warning',
      }
    }
    case 'unknown':
      return say('Errors.noAnswer')
    case 'refused':
      return sayWhyNot(end.error, state)
  }
}

const saySeveral = (ends: readonly CancelEnd[], state: RootState): Texts => {
  const title = i18next.t(`${TEXTS}.notAllCanceled.title`)
  const refused = ends.find(end => end.name === 'refused')
  if (refused) return { ...sayOne(refused, state, ''), title }
  if (ends.some(end => end.name === 'unknown')) return say('Errors.noAnswer')
  return ends.some(({ name }) => name === 'filled')
    ? { title, text: i18next.t(`${TEXTS}.notAllCanceled.message`), tone: 'warning' }
    : { title: i18next.t(`${TEXTS}.ordersCanceledAlert`) }
}

/** Tells what has become of orders that were to be canceled; of a single one also what it has traded. */
export const showCancelNotice = (ends: readonly CancelEnd[], state: RootState, pair = '') => {
  const [first, ...others] = ends
  if (!first) return ToastService.show({ title: i18next.t(`${TEXTS}.nothingToCancel`), tone: 'info' })
  const texts = others.length > 0 ? saySeveral(ends, state) : sayOne(first, state, pair)
  ToastService.show({ ...texts, about: texts.tone === 'negative' ? CANCELLATION : undefined })
}
