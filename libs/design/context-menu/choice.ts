import type { IconComponent } from '../icons/core/createIconComponent'

export type ContextMenuButtonItem<Id extends string = string> = {
  id: Id
  label: string
  icon?: IconComponent
}

/** One of the entries, or with `multiselect` any number of them. */
export type Choice<Id extends string = string> =
  | { multiselect?: false; value?: Id; onChange?: (id: Id) => void }
  | { multiselect: true; value?: readonly Id[]; onChange?: (ids: Id[]) => void }

export const isChosen = <Id extends string>({ multiselect, value }: Choice<Id>, id: Id) =>
  multiselect ? !!value?.includes(id) : value === id

/** Of several choices, one made a second time is taken back. */
export const choose = <Id extends string>(choice: Choice<Id>, id: Id) => {
  if (!choice.multiselect) return choice.onChange?.(id)
  const { value = [] } = choice
  choice.onChange?.(value.includes(id) ? value.filter(other => other !== id) : [...value, id])
}
