import { useDispatch, useSelector } from 'react-redux'
import type { UnknownAction } from 'redux'
import { DropdownButton } from '@veltra/design/dropdown-button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { Selector } from '@veltra/framework/state'

export interface ChoiceFilterProps<Id extends string> {
  selector: Selector<Id>
  /** Stores the choice. */
  action: (id: Id) => UnknownAction
}

interface Props<Id extends string> extends ChoiceFilterProps<Id> {
  heading: string
  items: readonly { id: Id; label: string }[]
}

/** One of several choices, which counts at once. */
export const ChoiceFilter = <Id extends string>({ heading, items, selector, action }: Props<Id>) => {
  const dispatch = useDispatch()
  return (
    <Layout gap={3}>
      <Text accessibilityRole="header">{heading}</Text>
      <DropdownButton
        items={items}
        value={useSelector(selector)}
        onChange={id => void dispatch(action(id))}
      />
    </Layout>
  )
}
