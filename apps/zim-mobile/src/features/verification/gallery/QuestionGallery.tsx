import { SampleScreen } from '@veltra/common-components/gallery/SampleScreen'
import { Button } from '@veltra/design/button'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Layout } from '@veltra/design/layout'
import { convertKYCFlow } from '@veltra/onboarding/kyc/convertKYCFlow'
import { FlowField } from '../questions/fields/FlowField'
import { useKycScreens } from '../questions/model/useKycScreens'
import { emitKycFlowNextPress } from '../questions/nextPress'

const choice = (title: string) => ({ type: 'string', title, const: title })

const QUESTIONS = {
  investment_experience: {
    anyOf: ['none', 'some', 'much'].map(answer => choice(`investment_experience:${answer}`)),
  },
  investment_goals: {
    items: {
      anyOf: [
        choice('investment_goals:saving'),
        { type: 'string', title: 'investment_goals:other', minLength: 3 },
      ],
    },
  },
  investor_category: {
    title: 'investor_category',
    oneOf: ['restricted', 'high_net_worth', 'sophisticated'].map(answer =>
      choice(`investor_category:${answer}`),
    ),
  },
  expected_monthly_deposits: { type: 'integer', title: 'expected_monthly_deposits', minimum: 1 },
  savings: { type: 'integer', title: 'savings', format: 'gbp' },
  share_to_invest: { type: 'integer', title: 'share_to_invest', format: 'percentage', maximum: 100 },
  receiver_country: { type: 'string', title: 'receiver_country', pattern: '^[A-Z]' },
  remarks: { type: 'string', title: 'remarks', minLength: 0 },
  ssn: { type: 'string', title: 'ssn' },
  address1: { type: 'string', title: 'address1' },
  city: { type: 'string', title: 'city' },
  postal_code: { type: 'string', title: 'postcode', pattern: '^\\d{5}$' },
  is_own_money: { type: 'object', title: 'is_own_money', const: 'yes' },
  statement: {
    description: 'ui:widget:titled-block',
    index: 1,
    properties: {
      see_balances: { type: 'object', description: 'ui:widget:button', link: 'goToBalances' },
    },
  },
}

const FLOW = convertKYCFlow({
  id: 'gallery',
  name: 'gallery',
  title: 'gallery',
  type: 'onboarding',
  next: { data_schema: { properties: QUESTIONS } },
})

const Questions = () => (
  <Layout gap={7}>
    {useKycScreens(FLOW).flatMap(({ screenName, fields }) =>
      fields.map(field => (
        <FlowField key={`${screenName}-${field.key}`} field={field} flowName={FLOW.name} />
      )),
    )}
    <Button text="Show what is wrong" onPress={emitKycFlowNextPress} />
  </Layout>
)

export const QuestionGallery = () => (
  <Specimens title="one of each kind">
    <SampleScreen component={Questions} height={3200} />
  </Specimens>
)
