import { operationsOf, shape } from './operationsOf'

const operation = operationsOf('rewards')

export const getEnrolledReferralPlan = operation('getEnrolledReferralPlan', 'GET /rewards/referrals/enrolled')
export const getReferralEligibility = operation(
  'getReferralEligibility',
  'GET /rewards/referrals/eligibility',
  {
    /** A country, or a part of one: "US:NY". */
    query: shape<{ region: string }>,
    result: shape<{ eligible_region?: boolean }>,
  },
)
export const getReferralPlan = operation('getReferralPlan', 'GET /rewards/referrals/code/{code}')
export const listEligibleReferralPlans = operation('listEligibleReferralPlans', 'GET /rewards/referrals')
