import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useParams } from '@veltra/navigation/useParams'
import { useLocaleInfo } from '@veltra/onboarding/regions/useLocaleInfo'
import { setPhoneNumber } from '@veltra/onboarding/state/verificationActions'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { keepDraft } from '../state/draft'
import { useNextStep } from '../steps'
import { readDigits, toPhoneNumber } from './toPhoneNumber'
import { useCheckedField } from './useCheckedField'
import { useDraft } from './useDraft'

const MIN_LENGTH = 3

/** The country whose dialling code the number has: that of the user until they pick another. */
const usePhoneCountry = () => {
  const { newCountryCode } = useParams<'OnboardingPhoneNumber'>()
  const home = useSelector(accountProfileCountrySelector)
  const dispatch = useDispatch()
  const { draft } = useDraft()
  useEffect(() => {
    if (newCountryCode) dispatch(keepDraft({ phoneCountry: newCountryCode }))
  }, [dispatch, newCountryCode])
  return newCountryCode ?? draft.phoneCountry ?? home
}

export const usePhoneNumberStep = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const goOn = useNextStep('OnboardingPhoneNumber')
  const country = usePhoneCountry()
  const { localeInfo } = useLocaleInfo(country)
  const { draft, change } = useDraft()
  const typed = draft.phoneNumber ?? ''
  const { areaCode, number, isWhole } = toPhoneNumber(typed, country)

  // As long as nobody knows how long numbers are there, any length will do.
  const isValid = isWhole || (localeInfo?.telephone_digits?.includes(number.length) ?? true)
  const field = useCheckedField(typed, isValid ? undefined : t('ONBOARDING.PHONE_NUMBER.ERROR.INVALID'))
  const canContinue = !!areaCode && isValid && number.length >= MIN_LENGTH
  return {
    country,
    canContinue,
    field: {
      ...field,
      onChange: (text: string) => change({ phoneNumber: readDigits(text, areaCode) }),
    },
    submit: () => {
      if (!areaCode || !canContinue) return
      trackEvent('Onboarding - Phone number: Continue')
      dispatch(setPhoneNumber(areaCode, number))
      goOn()
    },
  }
}
