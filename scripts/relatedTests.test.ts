/*
 * Runs the search on the repo's real files, so moving the support feature or the earn lib means
 * changing the paths here.
 */
import { expect, it } from 'vitest'
import { findRelatedTests } from './relatedTests'

const FEATURES = 'apps/zim-mobile/src/features'

it('finds the tests beside a screen, though they load it by its name, and not those of other screens', async () => {
  const tests = await findRelatedTests([`${FEATURES}/support/screens/SupportScreen.tsx`])
  expect(tests).toContain(`${FEATURES}/support/support.test.tsx`)
  // Keeps whatever lies outside the feature, so that a failure shows the paths of the surplus
  // tests.
  expect(tests.filter(test => !test.startsWith(`${FEATURES}/support/`))).toEqual([])
  // It reads all that tests import.
}, 60_000)

it('finds the tests of a slice, and not all that have it in their store', async () => {
  const tests = await findRelatedTests(['libs/earn/reducer.ts'])
  expect(tests).toContain('libs/earn/earn.test.ts')
  expect(tests).not.toContain(`${FEATURES}/support/support.test.tsx`)
}, 60_000)
