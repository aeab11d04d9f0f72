/*
 * Shows the text, password and search fields in their variants. Most specimens go through a
 * wrapper that gives a controlled input its own state, so they can be typed in without a handler
 * at the place of use. Two fields work differently: one is written to through its ref, the other
 * filters what it accepts before storing it.
 */
import { useRef, useState, type ComponentType } from 'react'
import { Button } from '../button'
import type { GroupPosition } from '../groupPosition'
import { Mail } from '../icons/Mail'
import {
  PasswordInput,
  SearchInput,
  TextInput,
  type InputRef,
  type PasswordInputProps,
  type TextInputProps,
} from '../input'
import { Layout } from '../layout'
import { Text } from '../text'
import { Specimens } from './Specimens'

/**
 * Turns a controlled input into one that keeps its own text. Call it at module level: a call
 * during render would make a new component type each time, and React would then remount the field
 * and lose its text.
 */
const stateful = <Props extends TextInputProps>(Input: ComponentType<Props>) => {
  const Stateful = ({ value: initial = '', ...props }: Props) => {
    // The value prop counts at mount only; a later change to it is ignored, since useState reads
    // its argument once.
    const [value, setValue] = useState(initial)
    // The cast is needed because TypeScript doesn't see the rest of a generic Props as Props. As
    // value and onChange come after the spread, the wrapper's own state wins over an onChange from
    // the caller.
    return <Input {...(props as Props)} value={value} onChange={setValue} />
  }
  return Stateful
}

const Field = stateful<TextInputProps>(TextInput)
const Password = stateful<PasswordInputProps>(PasswordInput)
const SearchField = stateful<TextInputProps>(SearchInput)

/**
 * Keeps no text in state. The buttons write and clear through the ref, so a press doesn't render
 * this component again; the ref is null until the field is mounted, hence the optional calls.
 */
const WrittenField = () => {
  const amount = useRef<InputRef>(null)
  return (
    <Layout flex gap={3}>
      <TextInput ref={amount} label="Amount" addon={<Text tone="neutral">BTC</Text>} />
      <Layout horizontal gap={3}>
        <Button
          size="xs"
          emphasis="medium"
          text="Write 0.25"
          onPress={() => amount.current?.setNativeProps({ text: '0.25' })}
        />
        <Button size="xs" emphasis="medium" text="Clear" onPress={() => amount.current?.clear()} />
      </Layout>
    </Layout>
  )
}

/** Its caller takes only what can be an amount. */
const AmountField = () => {
  const [amount, setAmount] = useState('')
  // Text that fails the pattern never reaches the state, so value stays at the last accepted text.
  // '', '12', '12.' and '.5' pass, which lets an amount be typed step by step; '12.345' and '1,5'
  // don't.
  const change = (text: string) => /^\d*\.?\d{0,2}$/.test(text) && setAmount(text)
  return <TextInput label="Amount in euros" keyboardType="decimal-pad" value={amount} onChange={change} />
}

/**
 * The position serves as the key too, so it can occur once in this list.
 */
const GROUP: [GroupPosition, string][] = [
  ['first', 'Street'],
  ['middle', 'City'],
  ['last', 'Postcode'],
]

export const InputGallery = () => (
  <>
    <Specimens title="label, text, placeholder, icon, prefix">
      <Layout flex gap={3}>
        <Field label="First name" />
        <Field label="First name" value="Maya" />
        <Field label="Social-security number" placeholder="XXX - XX - XXXX" {...SSN_MASK} />
        <Field label="Email" icon={Mail} value="maya@example.com" />
        <Field label="Price" prefixText="≈ " value="64,250.10" addon={<Text tone="neutral">USD</Text>} />
        <Field label="Trigger" zimDirection="horizontal" value="2.5 %" />
        <Field label="Reason" multiline value={'The price has moved\nsince the order was placed.'} />
      </Layout>
    </Specimens>
    <Specimens title="error, disabled, read-only">
      <Layout flex gap={3}>
        <Field label="Code" value="4242" error="This code has expired. Ask for a new one." />
        <Field label="Code" value="4242" error />
        <Field label="Country" value="Germany" disabled />
        <Field label="Country" value="Germany" readOnly />
      </Layout>
    </Specimens>
    <Specimens title="password and search">
      <Layout flex gap={3}>
        <Password
          label="Password"
          value="sunny"
          showPasswordAccessibilityLabel="Show password"
          hidePasswordAccessibilityLabel="Hide password"
        />
        <SearchField placeholder="Search" />
        <SearchField placeholder="Search" value="Bitcoin" />
      </Layout>
    </Specimens>
    <Specimens title="in a group">
      <Layout flex gap={1}>
        {GROUP.map(([position, label]) => (
          <Field key={position} label={label} groupPosition={position} />
        ))}
      </Layout>
    </Specimens>
    <Specimens title="written through its handle; numbers only">
      <Layout flex gap={3}>
        <WrittenField />
        <AmountField />
      </Layout>
    </Specimens>
  </>
)

/**
 * Declared below its use, which works because InputGallery reads it when it renders, after the
 * module has been evaluated.
 */
const SSN_MASK = { maskType: 'custom', maskOptions: { mask: '999 - 99 - 9999' } } as const
