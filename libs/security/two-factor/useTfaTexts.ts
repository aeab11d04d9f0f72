import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import type { TfaTexts } from './views/tfaTexts'

/** What the answer is for, as the prompt words it. */
export type TfaPurpose = 'sign_in' | 'step_up' | 'funding'

type Read = (name: string) => string | undefined

/** The title of a step-up is the same for all methods. */
const getKeys = (word: string, name: string, purpose: TfaPurpose) =>
  ({
    sign_in: [`${word}.${name}_sign_in`],
    step_up: [`${word}.${name}_step_up`, `password.${name}_step_up`],
    funding: [`funding.${word}.${name}`, `${word}.${name}_sign_in`],
  })[purpose].concat(`${word}.${name}`)

const describe = (read: Read): TfaTexts => ({
  header: {
    title: read('title'),
    subtitle: read('subtitle'),
    masterKeySubtitle: read('subtitle_master_key'),
  },
  footer: {
    havingTrouble: read('having_trouble'),
    contactSupportButtonText: read('contact_support_button_text'),
    submitButtonText: read('submit_button_text'),
    changeMethodText: read('change_method_button_text'),
  },
  text: read('text'),
  textAndroid: read('text_android'),
  label: read('label'),
  pasteButtonText: read('paste_button_text'),
  invalidCodeError: read('invalid_code_error'),
  invalidPasswordError: read('invalid_password_error'),
  invalidYubikeyError: {
    title: read('invalid_yubikey_error_title'),
    text: read('invalid_yubikey_error_text'),
  },
  invalidPasskeyError: {
    title: read('invalid_passkey_error_title'),
    text: read('invalid_passkey_error_text'),
  },
})

/** The texts of the prompts, by method. */
export const useTfaTexts = (purpose: TfaPurpose) => {
  const { t, i18n } = useTranslation()
  return useMemo(() => {
    const describeMethod = (word: string) =>
      describe(name => {
        const key = getKeys(word, name, purpose)
          .map(path => `Tfa.${path}`)
          .find(path => i18n.exists(path))
        return key && t(key)
      })
    return {
      password: describeMethod('password'),
      yubikey: describeMethod('yubikey'),
      authenticatorApp: describeMethod('authenticator_app'),
      passkey: describeMethod('passkey'),
    }
  }, [purpose, t, i18n])
}
