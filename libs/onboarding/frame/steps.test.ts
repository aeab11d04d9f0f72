import { expect, it } from 'vitest'
import { getSectionBaseSteps, insert, mergeSteps } from './steps'

const verificationWith = (...needs: readonly string[]) =>
  mergeSteps(getSectionBaseSteps('VERIFICATION_TIER_2') ?? {}, [
    insert('OCCUPATION', 'after', 'ONBOARDING.ADDRESS', needs.includes('occupation')),
    insert('SSN', 'after', 'ONBOARDING.ADDRESS', needs.includes('ssn')),
    insert('SSN', 'before', 'ONBOARDING.SELECT_ID_TYPE', needs.includes('express')),
    insert('OTHER_ID', 'neutral', 'ONBOARDING.SELECT_ID_TYPE', needs.includes('other')),
    insert('NOWHERE', 'after', 'MISSING', true),
  ])

it.each([
  [[], { ID: 5 }],
  [['occupation', 'ssn'], { SSN: 5, OCCUPATION: 6, ID: 7 }],
  // The step that has moved leaves its old number free.
  [['occupation', 'ssn', 'express'], { OCCUPATION: 6, SSN: 7, ID: 8 }],
  [['other'], { ID: 5, OTHER_ID: 5 }],
])('makes room for the steps that the exchange asks for: %j', (needs, expected) => {
  const {
    'ONBOARDING.SELECT_ID_TYPE': ID,
    'ONBOARDING.ADDRESS': address,
    ...steps
  } = verificationWith(...needs)
  expect(address).toBe(4)
  const further = Object.entries(steps).filter(([step]) => !step.startsWith('ONBOARDING'))
  expect({ ID, ...Object.fromEntries(further) }).toEqual(expected)
})
