import type { Category } from '../records/categories'

/** One document can't prove two things. */
const withoutFormsOf = (category: Category, others: readonly Category[]): Category => {
  if (category.categoryDocument) return category
  const used = others.map(({ categoryDocument }) => categoryDocument?.subTypeCode)
  return { ...category, items: category.items.filter(({ type }) => !used.includes(type)) }
}

/** In Japan, only those who show a passport have to prove where they live. All show a second document of another kind. */
export const updateJPCategoriesPostSelection = (categories: readonly Category[]): readonly Category[] => {
  const [identity, residence, secondary] = categories
  if (identity?.type !== 'Identity' || residence?.type !== 'Residence' || secondary?.type !== 'SecondaryID')
    return categories
  if (!identity.categoryDocument) return categories
  if (identity.categoryDocument.subTypeCode !== 'Passport')
    return [identity, withoutFormsOf(secondary, [identity])]
  return [identity, withoutFormsOf(residence, [identity]), withoutFormsOf(secondary, [identity, residence])]
}
