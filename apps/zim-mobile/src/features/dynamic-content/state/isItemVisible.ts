import { compareVersions, validate } from 'compare-versions'
import type { DynamicContentItem } from '@veltra/app-shared/flags/tables/dynamic-content'
import type { DynamicContentFacts } from './facts'

type Value = string | number | boolean

/** The account names locales in lower case, the app doesn't. */
const toComparable = (fact: string, value: Value) => (fact === 'locale' ? String(value).toLowerCase() : value)

/** Each is told a fact that is known, and what the condition compares it with. */
const OPERATORS: Partial<Record<string, (fact: Value, value: Value) => boolean>> = {
  equals: (fact, value) => fact === value,
  greaterThan: (fact, value) => (typeof fact === 'number' ? fact > Number(value) : fact > value),
  semver: (fact, value) => {
    const [version, minimum] = [String(fact), String(value)]
    return validate(version) && validate(minimum) && compareVersions(version, minimum) >= 0
  },
}

interface Question {
  item: Pick<DynamicContentItem, 'conditions'>
  facts: DynamicContentFacts
  /** The place to be filled. */
  route?: string
  slot?: string
}

/** Whether all conditions of an item hold. One that can't be understood doesn't. */
export const isItemVisible = ({ item, facts, route, slot }: Question) => {
  const known: DynamicContentFacts = { ...facts, route, slot }
  return (item.conditions?.and ?? []).every(({ fact, operator, value }) => {
    const actual = known[fact]
    if (actual === undefined) return false
    return OPERATORS[operator]?.(toComparable(fact, actual), toComparable(fact, value)) ?? false
  })
}

/** What is meant for a place, in the order in which it shows. */
export const getDynamicContentForInstance = (
  config: readonly DynamicContentItem[],
  facts: DynamicContentFacts,
  route?: string,
  slot?: string,
) => config.filter(item => isItemVisible({ item, facts, route, slot }))
