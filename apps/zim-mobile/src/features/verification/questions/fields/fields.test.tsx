import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { setAppLocale } from '@veltra/app-shared/appShared/actions'
import { amountRefused$ } from '@veltra/app-shared/formatting/localeInput'
import { setOnboardingConfig } from '@veltra/onboarding/configuration'
import { convertKYCFlow } from '@veltra/onboarding/kyc/convertKYCFlow'
import { getKycFlowSubmissionData } from '@veltra/onboarding/kyc/getKycFlowSubmissionData'
import { setKycAnswer } from '@veltra/onboarding/state/kycFlowActions'
import { openApp } from '@veltra/support/openApp'
import { setAccountProfile } from '@veltra/user-account/actions'
import { renderScreen } from '../../../../testing'
import { useKycScreens } from '../model/useKycScreens'
import { emitKycFlowNextPress } from '../nextPress'
import { FlowField } from './FlowField'

vi.mock('@veltra/support/openApp', () => ({ openApp: vi.fn(async () => undefined) }))

const option = (title: string) => ({ type: 'string', title, const: title })
const free = (title: string) => ({ type: 'string', title, minLength: 3 })

/** Shows all of a form, and tells what would be sent of it. */
const open = (properties: object, ...actions: Parameters<typeof renderScreen>[1][]) => {
  const flow = convertKYCFlow({
    id: '1',
    name: 'flow',
    title: 'flow',
    type: 'onboarding',
    next: { data_schema: { properties } },
  })
  const onNext = vi.fn()
  const Form = () =>
    useKycScreens(flow).flatMap(({ screenName, fields }) =>
      fields.map(field => (
        <FlowField key={`${screenName}${field.key}`} field={field} flowName="flow" onNext={onNext} />
      )),
    )
  const { store } = renderScreen(Form, ...(actions as never[]))
  const send = () =>
    getKycFlowSubmissionData(flow.fields, store.getState().onboarding.kycFlow.flowAnswers?.flow)
  return { send, onNext }
}

const type = (text: string, label?: string) =>
  fireEvent.change(label ? screen.getByLabelText(label) : screen.getByRole('textbox'), {
    target: { value: text },
  })
const press = (text: string) => fireEvent.click(screen.getByText(text))
const next = () => act(emitKycFlowNextPress)
const error = () => screen.queryByText(/^Enter|^This/)?.textContent
const box = () => screen.getByRole<HTMLInputElement>('textbox')

it('says what is wrong once the user wants to go on, until they type again', () => {
  open({ remarks: { type: 'string', title: 'remarks', minLength: 3 } })
  type('a')
  expect(error()).toBeUndefined()
  next()
  expect(error()).toBe('Enter 3 characters or more.')
  type('ab')
  expect(error()).toBeUndefined()
})

it('has words for a text in the wrong form', () => {
  open({ remarks: { type: 'string', title: 'remarks', pattern: '^\\d+$' } })
  type('a')
  next()
  expect(error()).toMatch('right form')
})

it('finds the texts of a question without a title by its key', () => {
  open({ expected_monthly_deposits: { type: 'integer', maximum: 5 } })
  type('9', 'How many euros will you deposit a month?')
  next()
  expect(error()).toBe('Enter a number up to 5.')
})

/** As a keypad does, which adds to what the field shows. */
const typeByKey = (text: string) => {
  const field = box()
  for (const key of text) fireEvent.change(field, { target: { value: field.value + key } })
}

it.each([
  ['integer', '12a3', '123', 123],
  ['gbp', '1.5', '1.5', 1.5],
  ['gbp', '5,000', '5.00', 5, 2],
  ['percentage', '1.5', '1.', 1, 0],
  [undefined, '007', '007', 7],
  [undefined, '', '', 0],
])(
  'takes in the format %j the keys %j as %j, and says what it refuses',
  (format, keys, shown, sent, maxDecimals?: number) => {
    const onRefused = vi.fn()
    const telling = amountRefused$.subscribe(onRefused)
    const { send } = open({ savings: { type: 'integer', title: 'savings', format } })
    type('2')
    type('')
    typeByKey(keys)
    expect(box().value).toBe(shown)
    expect(send()).toEqual({ savings: sent })
    expect(onRefused.mock.lastCall?.[0]).toEqual(
      maxDecimals === undefined ? undefined : { shown, maxDecimals },
    )
    telling.unsubscribe()
  },
)

it('reads a German amount, and keeps what stands there when thousands are pasted that may be a fraction', () => {
  const properties = { savings: { type: 'integer', title: 'savings', format: 'gbp' } }
  const { send } = open(properties, setAppLocale('de-DE'))
  for (const text of ['1.234,50', '50.000']) type(text)
  expect(box().value).toBe('1234,50')
  expect(send()).toEqual({ savings: 1234.5 })
})

it('goes on with a choice, and with each letter of one’s own', () => {
  const title = 'investment_goals'
  const { send, onNext } = open({ [title]: { anyOf: [option(`${title}:saving`), free(`${title}:other`)] } })
  press('Save for the long run')
  expect(onNext).toHaveBeenCalledOnce()
  press('Something else')
  expect(send()).toEqual({ [title]: '' })
  type('tax')
  expect(send()).toEqual({ [title]: 'tax' })
  press('Something else')
  expect(box().value).toBe('tax')
})

it('takes any number of options', () => {
  const title = 'investment_goals'
  const anyOf = [option(`${title}:saving`), option(`${title}:trading`), free(`${title}:other`)]
  const { send, onNext } = open({ [title]: { items: { anyOf } } })
  for (const text of ['Something else', 'Trade often', 'Save for the long run', 'Trade often']) press(text)
  type('tax')
  expect(send()).toEqual({ [title]: [`${title}:saving`, 'tax'] })
  expect(onNext).not.toHaveBeenCalled()
})

it('forgets what was answered below a choice when another is made, and shows so', () => {
  const title = 'income_source'
  const other = {
    title: `${title}:other`,
    properties: { income_details: { type: 'string', title: 'income_details' } },
  }
  const wealth = {
    type: 'object',
    properties: { [title]: { title, oneOf: [option(`${title}:salary`), other] } },
  }
  const { send } = open({ wealth })
  press('Something else')
  type('An aunt')
  expect(send()).toEqual({ wealth: { [title]: { income_details: 'An aunt' } } })
  press('Something else')
  expect(box().value).toBe('')
  press('My salary')
  expect(send()).toEqual({ wealth: { [title]: `${title}:salary` } })
})

it.each([
  ['assert_country_section_valid', 'Do you live in the region that you’ve told us?'],
  ['expected_monthly_deposits', 'How many euros will you deposit a month?'],
])('names above the choices of %s what they are about', (key, text) => {
  open({ [key]: { title: key, oneOf: [] } })
  expect(screen.getByText(text)).toBeTruthy()
})

it('sends what is asked within an explanation, and nothing of what only explains', () => {
  const description = 'ui:widget:titled-block'
  const picture = { description: 'ui:widget:image', url: 'data:,' }
  const { send } = open({
    statement: { description, properties: { picture, remarks: { type: 'string', title: 'remarks' } } },
    example: { description, properties: { picture } },
  })
  type('From May')
  expect(send()).toEqual({ statement: { remarks: 'From May' }, example: '' })
})

it('sends a ticked box, and none that isn’t', () => {
  const { send } = open({ is_own_money: { type: 'object', const: 'yes' } })
  fireEvent.click(screen.getByRole('checkbox'))
  expect(send()).toEqual({ is_own_money: 'yes' })
  press('This money is mine, and nobody told me to invest it.')
  expect(send()).toEqual({ is_own_money: '' })
})

it('keeps the address and the number of who comes back', () => {
  const lines = { address1: 'Elm 1', city: 'Ulm' }
  const { send } = open(
    {
      address1: { type: 'string', title: 'address1' },
      postal_code: { type: 'string', title: 'postcode' },
      ssn: { type: 'string', title: 'ssn' },
    },
    setAccountProfile({ country: 'US', first_name: 'Maya', last_name: 'Lind' }),
    setKycAnswer('flow', { type: 'address', key: 'address', answers: lines }),
    setKycAnswer('flow', { type: 'ssn', key: 'ssn', const: '123-45-6789', label: '123-45-6789' }),
  )
  type('10115', 'ZIP code')
  expect(send()).toMatchObject({ ...lines, postal_code: '10115' })
  expect(screen.getByLabelText<HTMLInputElement>('SSN or ITIN').value).toBe('123 - 45 - 6789')
  expect(screen.getByText('Maya Lind')).toBeTruthy()
  type('987 - 65 - 4321', 'SSN or ITIN')
  expect(send()).toMatchObject({ ssn: '987-65-4321' })
})

it('keeps all lines of an address that the phone fills in at once', () => {
  const { send, onNext } = open({
    address1: { type: 'string', title: 'address1' },
    city: { type: 'string', title: 'city' },
    investment_goals: { anyOf: [option('investment_goals:saving')] },
  })
  // Nothing is drawn between the changes that one event makes.
  onNext.mockImplementation(() => {
    type('Elm 1', 'Street and number')
    type('Ulm', 'City')
  })
  press('Save for the long run')
  expect(send()).toMatchObject({ address1: 'Elm 1', city: 'Ulm' })
})

it('opens places in the app', () => {
  setOnboardingConfig({ appScheme: 'veltra-zim' })
  open({ see_balances: { type: 'object', description: 'ui:widget:button', link: 'goToBalances' } })
  press('See my balances')
  expect(openApp).toHaveBeenCalledWith('veltra-zim', 'goToBalances')
})
