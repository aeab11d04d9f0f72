/*
 * Answers both PayPal calls without PayPal: device data is built straight from the client token,
 * while the account's nonce waits for the user's choice in a dialog. Where `isThere` is false,
 * both calls reject before doing anything else.
 */
import { buildEnvironment } from './buildEnvironment'
import { showDialog } from './dialogs'
import type { PayPalKit } from './payPalKit'

const SUCCEED = 'Succeed'
const FAIL = 'Fail'

/** Stands in for PayPal's window: the user says how it ends. Only the sandbox exchange knows its answers. */
export const createLocalPayPal = ({ isThere = !!buildEnvironment.SANDBOX_URL } = {}): PayPalKit => {
  const checkThere = () => {
    if (!isThere) throw new Error('This build has no module for PayPal')
  }
  return {
    async collectPayPalDeviceData({ clientToken }) {
      checkThere()
      return `device-of-${clientToken}`
    },
    async tokenizePayPalAccount({ clientToken }) {
      checkThere()
      const answer = await showDialog({
        title: 'Stand-in for PayPal',
        message: 'No real PayPal account is asked here. How shall it end?',
        buttons: [{ text: FAIL }, { text: SUCCEED }, { text: 'Cancel', style: 'cancel' }],
      })
      if (answer?.text === SUCCEED) return `nonce-of-${clientToken}`
      // An answer without a button counts as 'cancelled', just as the Cancel button does.
      throw new Error(answer?.text === FAIL ? 'PayPal didn’t answer' : 'cancelled')
    },
  }
}
