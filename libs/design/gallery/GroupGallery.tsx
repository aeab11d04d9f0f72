/*
 * Shows Group around several kinds of children: text fields with a nested row of two, a dropdown
 * above a field, an email and password pair, and cards. Two pieces of state drive it: one takes
 * the street field out and puts it back, the other holds the chosen prefix. The text fields are
 * given no value, so what is typed in them is not kept here.
 */
import { useState } from 'react'
import { Button } from '../button'
import { Card } from '../card'
import { DropdownButton } from '../dropdown-button'
import { Group } from '../group'
import { PasswordInput, TextInput } from '../input'
import { Layout } from '../layout'
import { Text } from '../text'
import { Specimens } from './Specimens'

/**
 * Shared by renders because it never changes; the prefix state starts at '+44', the id of the
 * first item.
 */
const PREFIXES = [
  { id: '+44', label: '+44' },
  { id: '+49', label: '+49' },
]

export const GroupGallery = () => {
  // While this is false, the group receives false in the street's place. React renders that as
  // nothing, and the children after it keep their slots.
  const [hasStreet, setHasStreet] = useState(true)
  const [prefix, setPrefix] = useState('+44')
  return (
    <>
      <Specimens title="fields, with a row of two; hide one">
        <Layout flex gap={3}>
          <Group>
            <TextInput label="Name" />
            {hasStreet && <TextInput label="Street" />}
            <Group.Horizontal>
              <TextInput label="Postcode" />
              <TextInput label="City" />
            </Group.Horizontal>
          </Group>
          <Button
            text={hasStreet ? 'Hide street' : 'Show street'}
            size="sm"
            emphasis="medium"
            onPress={() => setHasStreet(!hasStreet)}
          />
        </Layout>
      </Specimens>
      <Specimens title="a dropdown above a field; fields and cards">
        <Layout flex gap={5}>
          <Group>
            <DropdownButton items={PREFIXES} value={prefix} onChange={setPrefix} size="xl" />
            <TextInput label="Phone number" />
          </Group>
          <Group>
            <TextInput label="Email" />
            <PasswordInput
              label="Password"
              showPasswordAccessibilityLabel="Show password"
              hidePasswordAccessibilityLabel="Hide password"
            />
          </Group>
          <Group>
            {['Spot', 'Margin', 'Futures'].map(name => (
              <Card key={name}>
                <Text>{name}</Text>
              </Card>
            ))}
          </Group>
        </Layout>
      </Specimens>
    </>
  )
}
