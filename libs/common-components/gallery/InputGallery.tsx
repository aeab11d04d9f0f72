import { useState } from 'react'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Layout } from '@veltra/design/layout'
import { CountryInput } from '../country-input'
import { Input, InputToTextInput, type InputProps, type InputType } from '../text-input'

const { color, spacing } = Foundation

const TYPES: InputType[] = ['primary', 'positive', 'disabled']
const LIGHT_TYPES: InputType[] = ['secondary', 'tertiary']

const VARIANTS: InputProps[] = [
  { label: 'Password', secureTextEntry: true, initialValue: 'sunny' },
  { label: 'Email', errorText: 'This address has no @.', initialValue: 'maya.example.com' },
  { label: 'Email', successText: 'Confirmed', type: 'positive', initialValue: 'maya@example.com' },
  { label: 'Bank', isLoading: true, initialValue: 'First Bank of Zürich' },
  { label: 'Amount', rightButton: { label: 'Max' }, initialValue: '0.25', keyboardType: 'decimal-pad' },
  { label: 'Tag', subLabel: 'Some wallets ask for it', labelIcon: 'InvestInfo', placeholder: 'Optional' },
]

const CountryField = () => {
  const [code, setCode] = useState<string | null>(null)
  return <CountryInput label="Country" countryCode={code} onChange={setCode} />
}

const SharedFields = () => {
  const [password, setPassword] = useState('')
  const [code, setCode] = useState('')
  const [hasError, setHasError] = useState(false)
  return (
    <Layout gap={3}>
      <InputToTextInput
        label="Password"
        secureTextEntry
        helperText="At least 12 characters"
        value={password}
        onChangeText={setPassword}
      />
      <InputToTextInput
        label="Referral code"
        value={code}
        onChangeText={setCode}
        errorText={hasError ? 'Nobody has this code.' : undefined}
      />
      <Button text="Check" size="xs" emphasis="medium" onPress={() => setHasError(!hasError)} />
    </Layout>
  )
}

export const InputGallery = () => (
  <>
    <Specimens title="type">
      <Layout flex>
        {TYPES.map(type => (
          <Input key={type} type={type} label={type} initialValue="64,250.10" />
        ))}
      </Layout>
    </Specimens>
    <Specimens title="type on a coloured surface">
      <Layout flex style={{ padding: spacing[5], backgroundColor: color.purple[500] }}>
        {LIGHT_TYPES.map(type => (
          <Input key={type} type={type} label={type} initialValue="64,250.10" />
        ))}
      </Layout>
    </Specimens>
    <Specimens title="password, messages, loading, button, sub-label">
      <Layout flex>
        {VARIANTS.map((props, index) => (
          <Input key={index} {...props} />
        ))}
      </Layout>
    </Specimens>
    <Specimens title="as fields of the design system">
      <Layout flex>
        <SharedFields />
      </Layout>
    </Specimens>
    <Specimens title="with options">
      <Layout flex style={{ minHeight: 240 }}>
        <CountryField />
      </Layout>
    </Specimens>
  </>
)
