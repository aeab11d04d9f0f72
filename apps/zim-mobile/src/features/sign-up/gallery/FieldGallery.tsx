import { useState } from 'react'
import { SampleScreen } from '@veltra/common-components/gallery/SampleScreen'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Layout } from '@veltra/design/layout'
import { CountryDropdown } from '@veltra/onboarding/inputs/CountryDropdown'
import { EditCountryInput } from '@veltra/onboarding/inputs/EditCountryInput'
import { MultipleSelectList } from '@veltra/onboarding/inputs/MultipleSelectList'
import { OnboardingDateInput } from '@veltra/onboarding/inputs/OnboardingDateInput'
import { OnboardingSelectList } from '@veltra/onboarding/inputs/OnboardingSelectList'
import { OnboardingSSNFooter } from '@veltra/onboarding/inputs/OnboardingSSNFooter'
import { PhonePrefixDropdown } from '@veltra/onboarding/inputs/PhonePrefixDropdown'
import { RegionsDropdown } from '@veltra/onboarding/inputs/RegionsDropdown'
import { SSNInput } from '@veltra/onboarding/inputs/SSNInput'
import { DigitInput } from '../components/DigitInput'
import { PlaidFundYourAccount } from '../screens/PlaidFundYourAccount'

const doNothing = () => undefined
const IN_AN_HOUR = new Date(Date.now() + 3_600_000)
const REGIONS = { 1: { abbr: 'AB', name: 'Alberta' }, 2: { abbr: 'ON', name: 'Ontario' } }
const CHOICES = ['Student', 'Technical services', 'Something else']

const Choices = () => (
  <Layout gap={4}>
    <CountryDropdown countryCode="DE" isSignUp />
    <RegionsDropdown regions={REGIONS} isSignUp />
    <PhonePrefixDropdown countryCode="DE" label="Country code" />
    <EditCountryInput country="CA" regionText="Ontario" editCountry={doNothing} />
  </Layout>
)

const Answers = () => {
  const [ssn, setSSN] = useState('12')
  const [code, setCode] = useState('123')
  const [date, setDate] = useState<Date | null>(null)
  const [selected, setSelected] = useState<readonly string[]>(['Student'])
  const toggle = (label: string) =>
    setSelected(selected.includes(label) ? selected.filter(other => other !== label) : [...selected, label])
  return (
    <Layout gap={4}>
      <DigitInput
        count={6}
        pasted={code}
        label="Code"
        onChange={setCode}
        onComplete={doNothing}
        expirationDate={IN_AN_HOUR}
      />
      <DigitInput
        count={6}
        pasted="123456"
        label="Wrong code"
        onChange={doNothing}
        onComplete={doNothing}
        readOnly
        hasError
      />
      <SSNInput isPartial label="Last four digits" value={ssn} onChangeText={setSSN} />
      <SSNInput label="SSN" value="" onChangeText={doNothing} />
      <OnboardingSSNFooter isPartial={false} onLearnMorePress={doNothing} />
      <OnboardingDateInput label="Date of birth" date={date} isDateValid={false} onChange={setDate} />
      <OnboardingSelectList options={CHOICES.map(label => ({ label, value: label }))} onSelect={doNothing} />
      <MultipleSelectList data={CHOICES} selectedData={selected} onSelect={toggle} />
    </Layout>
  )
}

export const FieldGallery = () => (
  <>
    <Specimens title="choices with a screen of their own">
      <SampleScreen component={Choices} height={320} />
    </Specimens>
    <Specimens title="answers">
      <SampleScreen component={Answers} height={820} />
    </Specimens>
    <Specimens title="the first deposit">
      <SampleScreen component={PlaidFundYourAccount} height={760} />
    </Specimens>
  </>
)
