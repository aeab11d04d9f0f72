/*
 * Shows a group of three cards of which one is selected, and single cards in two paddings.
 */
import { useState } from 'react'
import { Card } from '../card'
import { Layout } from '../layout'
import { Text } from '../text'
import { Specimens } from './Specimens'

/**
 * Serves as group position, key and text at once, and has to stay in the order in which the cards
 * are drawn.
 */
const PLACES = ['first', 'middle', 'last'] as const

const Choice = () => {
  // One name for the whole group, so a press on a card deselects the one before.
  const [chosen, setChosen] = useState<string>('first')
  return (
    <Layout flex gap={1}>
      {PLACES.map(place => (
        <Card key={place} groupPosition={place} selected={place === chosen} onPress={() => setChosen(place)}>
          <Text>{place}</Text>
        </Card>
      ))}
    </Layout>
  )
}

export const CardGallery = () => (
  <>
    <Specimens title="groupPosition, one selected">
      <Choice />
    </Specimens>
    <Specimens title="paddingSize md and sm, without a press">
      <Card>
        <Text>md</Text>
      </Card>
      <Card paddingSize="sm">
        <Text>sm</Text>
      </Card>
    </Specimens>
  </>
)
