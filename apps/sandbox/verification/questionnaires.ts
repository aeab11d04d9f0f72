type Node = { [member: string]: unknown }

/** What the exchange may ask a user. The app finds its texts by name, title and the titles within. */
export type Questionnaire = {
  name: string
  title: string
  type: 'onboarding' | 'remediation'
  /** Nothing else goes on until it is answered. */
  isBlocking?: true
  questions: Record<string, Node>
  /** What the questions name of the user. */
  context?: Record<string, string>
  /** What makes a test pass, by the question's path. */
  rightAnswers?: Record<string, string[]>
  attempts?: number
  /** Comes once this one is accepted. */
  next?: string
}

const option = (title: string) => ({ type: 'string', title, const: title.split(':').at(-1) })
const choiceOf = (title: string, ...answers: string[]) => ({
  type: 'string',
  title,
  anyOf: answers.map(answer => option(`${title}:${answer}`)),
})
const box = (title: string) => ({ type: 'object', title, const: 'accepted' })
const test = (title: string, ...answers: string[]) => ({
  type: 'object',
  title,
  oneOf: answers.map(answer => option(`${title}:${answer}`)),
  properties: { category: { type: 'string', const: title } },
})

/** A sheet of paper. */
const SHEET =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAGAAAABAAgMAAACYWpqdAAAACVBMVEUAAABxMvXz7v9zOcaxAAAAA3RSTlMA//9EUNYhAAAA' +
  'QklEQVR42mNgGMwgFA6IlYhaBQVLB5XE0tDQUNIkBq8/QkNDo4iXGOmuIkVicMY5vSSW4oqopQMVg3SQIL2EG1wAAMH3K3p0sUTxAAAAAElFTkSuQmCC'

const INVESTOR_KINDS = [
  { title: 'investor_category:restricted', const: 'restricted' },
  { title: 'investor_category:high_net_worth', const: 'high_net_worth' },
  { title: 'investor_category:sophisticated', const: 'sophisticated' },
]

/** One of each kind that the app knows. */
export const QUESTIONNAIRES: Record<string, Questionnaire> = {
  appropriateness: {
    name: 'post_t2',
    title: 'post_t2',
    type: 'onboarding',
    attempts: 3,
    questions: {
      investment_experience: {
        type: 'object',
        title: 'investment_experience',
        oneOf: [
          option('investment_experience:none'),
          option('investment_experience:some'),
          {
            title: 'investment_experience:much',
            properties: {
              category: { type: 'string', const: 'much' },
              yearly_trades: choiceOf('yearly_trades', 'few', 'many'),
            },
          },
        ],
      },
      investment_goals: {
        type: 'array',
        title: 'investment_goals',
        items: {
          anyOf: [
            option('investment_goals:saving'),
            option('investment_goals:trading'),
            { type: 'string', title: 'investment_goals:other', minLength: 3, maxLength: 80 },
          ],
        },
      },
      expected_monthly_deposits: {
        type: 'integer',
        title: 'expected_monthly_deposits',
        minimum: 1,
        maximum: 1_000_000,
      },
      loss_tolerance: choiceOf('loss_tolerance', 'nothing', 'a_part', 'everything'),
    },
    rightAnswers: { loss_tolerance: ['a_part', 'everything'] },
  },
  terms: {
    name: 'terms_of_service',
    title: 'terms_of_service',
    type: 'onboarding',
    questions: {
      terms_of_service: box('terms_of_service'),
      platform_risk_statement: box('platform_risk_statement'),
    },
  },
  europeanTerms: {
    name: 'europe_terms_of_service',
    title: 'europe_terms_of_service',
    type: 'onboarding',
    questions: { terms_of_service: box('terms_of_service') },
  },
  purpose: {
    name: 'qul_remediation',
    title: 'qul_remediation',
    type: 'remediation',
    questions: {
      account_purpose: {
        type: 'object',
        title: 'account_purpose',
        oneOf: [
          { title: 'account_purpose:investing', const: 'investing' },
          {
            title: 'account_purpose:payments',
            properties: {
              category: { type: 'string', const: 'payments' },
              receiver_country: { type: 'string', title: 'receiver_country', minLength: 2, maxLength: 60 },
              receiver_kind: choiceOf('receiver_kind', 'person', 'company'),
            },
          },
        ],
      },
      address1: { type: 'string', title: 'address1', minLength: 3 },
      address2: { type: 'string', title: 'address2', minLength: 0 },
      city: { type: 'string', title: 'city', minLength: 2 },
      postal_code: { type: 'string', title: 'postal_code', pattern: '^[A-Za-z0-9 -]{3,10}$' },
    },
  },
  funds: {
    name: 'qul_remediation',
    title: 'qul_remediation_funds',
    type: 'remediation',
    context: { section_local: 'Zug' },
    questions: {
      statement: {
        type: 'object',
        title: 'statement',
        description: 'ui:widget:titled-block',
        index: 1,
        properties: {
          picture: { type: 'object', description: 'ui:widget:image', url: SHEET },
          see_balances: { type: 'object', description: 'ui:widget:button', link: 'goToBalances' },
        },
      },
      assert_country_section_valid: {
        type: 'object',
        title: 'assert_country_section_valid',
        oneOf: [option('assert_country_section_valid:yes'), option('assert_country_section_valid:no')],
      },
      wealth: {
        type: 'object',
        title: 'wealth',
        properties: {
          savings: { type: 'integer', title: 'savings', format: 'gbp', minimum: 1 },
          share_to_invest: { type: 'integer', title: 'share_to_invest', format: 'percentage', maximum: 100 },
          income_source: {
            type: 'object',
            title: 'income_source',
            oneOf: [
              option('income_source:salary'),
              {
                title: 'income_source:other',
                properties: {
                  category: { type: 'string', const: 'other' },
                  income_details: { type: 'string', title: 'income_details', minLength: 5, maxLength: 100 },
                },
              },
            ],
          },
          is_own_money: box('is_own_money'),
        },
      },
      remarks: { type: 'string', title: 'remarks', minLength: 0, maxLength: 200 },
    },
  },
  socialSecurity: {
    name: 'qen_remediation',
    title: 'qen_remediation_ssn',
    type: 'remediation',
    questions: {
      ssn: { type: 'string', title: 'ssn', maxLength: 11, pattern: '^\\d{3}-\\d{2}-\\d{4}$' },
    },
  },
  identity: {
    name: 'brisel_t12_verification',
    title: 'brisel_t12_verification',
    type: 'remediation',
    isBlocking: true,
    questions: {},
  },
  investorCategory: {
    name: 'post_t2',
    title: 'post_t2_uk_questionnaire',
    type: 'onboarding',
    questions: {
      investor_category: { type: 'object', title: 'investor_category', oneOf: INVESTOR_KINDS },
    },
    next: 'knowledge',
  },
  knowledge: {
    name: 'post_t2',
    title: 'post_t2_uk_knowledge_assessment',
    type: 'onboarding',
    attempts: 2,
    questions: {
      knowledge_assessment_uk: {
        type: 'object',
        title: 'knowledge_assessment_uk',
        properties: {
          value_of_crypto: test('value_of_crypto', 'always_grows', 'may_fall_to_nothing'),
          protection: test('protection', 'none', 'everything_is_insured'),
          share_of_savings: test('share_of_savings', 'all', 'a_small_part'),
        },
      },
    },
    rightAnswers: {
      'knowledge_assessment_uk.value_of_crypto': ['may_fall_to_nothing'],
      'knowledge_assessment_uk.protection': ['none'],
      'knowledge_assessment_uk.share_of_savings': ['a_small_part'],
    },
  },
}

/** What everybody has to answer who lives there, once they have told who they are. */
export const QUESTIONNAIRE_OF_COUNTRY: Record<string, string | undefined> = {
  CA: 'appropriateness',
  GB: 'investorCategory',
}
