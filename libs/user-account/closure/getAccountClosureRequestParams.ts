/*
 * Builds the request that asks support to close an account, with the account id and the tags of
 * the reasons as form fields. The closure effect renames `customFields` to `custom_fields` before
 * it sends the result.
 */
import { isAndroid } from '@veltra/platform/os'
import { userAccountModuleConfig } from '../userAccountModule'

const WISH = 'I would like to close my Veltra account.'

/** The fields of support's forms, by what they ask for. */
const FIELDS = { category: 23673033, accountId: 360030769272, reasons: 360046667571 }

export const getAccountClosureRequestParams = (accountId: string, reasons: readonly { tag: string }[]) => ({
  subject: WISH,
  body: WISH,
  customFields: [
    { id: FIELDS.category, value: 'other' },
    { id: FIELDS.accountId, value: accountId },
    { id: FIELDS.reasons, value: reasons.map(({ tag }) => tag) },
  ],
  tags: [
    'veltra_app_account_closure',
    'mobile_request',
    `${userAccountModuleConfig('zendeskTagPrefix')}_${isAndroid ? 'android' : 'ios'}`,
  ],
})
