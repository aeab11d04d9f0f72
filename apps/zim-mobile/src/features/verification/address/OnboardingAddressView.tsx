import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { Group } from '@veltra/design/group'
import { TextInput, type InputRef } from '@veltra/design/input'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { OnboardingError } from '@veltra/onboarding/frame/OnboardingError'
import { ScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { EditCountryInput } from '@veltra/onboarding/inputs/EditCountryInput'
import { RegionRestricted } from '@veltra/onboarding/regions/RegionRestricted'
import { AddressAutocompleteInput } from './components/AddressAutocompleteInput'
import { useAddressStep } from './hooks/useAddressStep'

const PLACE = {
  autoCorrect: false,
  spellCheck: false,
  returnKeyType: 'next',
  submitBehavior: 'submit',
} as const

const NOTHING = { current: null }

/** Where the user lives. */
export const OnboardingAddressView = () => {
  const { t } = useTranslation()
  const { push } = useNavigation()
  const step = useAddressStep()
  const { country, draft, change, region, search } = step
  const street = useRef<InputRef>(null)
  const secondLine = useRef<InputRef>(null)
  const city = useRef<InputRef>(null)
  const postCode = useRef<InputRef>(null)
  // Suggestions for what stands there already would only cover the form.
  useAutofocusAfterNavigationFocused(draft.street ? NOTHING : street)

  return (
    <ScreenWrapper
      route="OnboardingAddress"
      isKeyboardAware
      primaryButtonDisabled={!step.canContinue}
      isLoading={step.isLoading}
      isBusy={step.isSubmitting}
      onPrimaryButtonPress={step.goOn}
      InfoText={<OnboardingError errorText={step.submitError} />}
    >
      <Group allowed={[AddressAutocompleteInput, EditCountryInput]}>
        <AddressAutocompleteInput
          {...PLACE}
          ref={street}
          value={draft.street}
          onChange={text => {
            search.resume()
            change({ street: text })
          }}
          predictions={search.predictions}
          onPredictionSelect={search.choose}
          label={t('ONBOARDING.ADDRESS.ADDRESS')}
          autoComplete="street-address"
          textContentType="fullStreetAddress"
          onSubmitEditing={() => secondLine.current?.focus()}
        />
        <TextInput
          {...PLACE}
          ref={secondLine}
          value={draft.secondLine}
          onChange={text => change({ secondLine: text })}
          label={t('ONBOARDING.ADDRESS.ADDRESS_2')}
          onSubmitEditing={() => city.current?.focus()}
        />
        <TextInput
          {...PLACE}
          ref={city}
          value={draft.city}
          onChange={text => change({ city: text })}
          label={t('ONBOARDING.ADDRESS.CITY')}
          textContentType="addressCity"
          onSubmitEditing={() => postCode.current?.focus()}
        />
        <TextInput
          {...PLACE}
          {...step.postCode}
          ref={postCode}
          autoComplete="postal-code"
          textContentType="postalCode"
          returnKeyType="done"
          onSubmitEditing={step.goOn}
        />
        <EditCountryInput
          country={country}
          regionText={region.regionText}
          editCountry={() => push('OnboardingCountry', { editing: true })}
        />
      </Group>
      <RegionRestricted restricted={step.isRestricted} isRegionScreen />
    </ScreenWrapper>
  )
}
