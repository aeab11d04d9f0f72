/*
 * Builds the texts of the keychain prompts at each call, so that they follow the current language
 * of i18next.
 */
import i18next from 'i18next'
import { isAndroid } from '@veltra/platform/os'

/**
 * Only Android gets a text below the title.
 */
export const getBiometricPrompt = () =>
  isAndroid
    ? { title: i18next.t('AUTH.AUTH_PROMPT_ANDROID_TITLE'), text: i18next.t('AUTH.AUTH_PROMPT_ANDROID_TEXT') }
    : { title: i18next.t('AUTH.AUTH_PROMPT_IOS') }

export const getSettingsPrompt = () => ({
  title: i18next.t('AUTH.FACE_ID_SETTINGS_PROMPT.TITLE'),
  text: i18next.t('AUTH.FACE_ID_SETTINGS_PROMPT.TEXT'),
  cancel: i18next.t('AUTH.FACE_ID_SETTINGS_PROMPT.CANCEL'),
  settings: i18next.t('AUTH.FACE_ID_SETTINGS_PROMPT.SETTINGS'),
})
