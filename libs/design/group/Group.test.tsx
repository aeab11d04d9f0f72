import { render } from '@testing-library/react'
import { expect, it } from 'vitest'
import { Group } from '.'
import { TextInput } from '../input'

type Place = { name: string; groupPosition?: string; horizontalGroupPosition?: string }

const seen: Record<string, string> = {}
const Member = ({ name, groupPosition = '-', horizontalGroupPosition = '-' }: Place) => {
  seen[name] = `${groupPosition} ${horizontalGroupPosition}`
  return null
}

const placesIn = (group: React.ReactElement) => {
  Object.keys(seen).forEach(name => delete seen[name])
  render(group)
  return seen
}

it('places its members by what is shown, and skips what is no member', () => {
  const draw = (hasMiddle: boolean) => (
    <Group allowed={[Member]}>
      <Member name="a" />
      <p>between</p>
      {hasMiddle && <Member name="b" />}
      {[<Member key="c" name="c" />]}
    </Group>
  )
  expect(placesIn(draw(true))).toEqual({ a: 'first -', b: 'middle -', c: 'last -' })
  expect(placesIn(draw(false))).toEqual({ a: 'first -', c: 'last -' })
})

it('hands the place of a row on to the members of the row', () => {
  const places = placesIn(
    <Group>
      <TextInput label="Name" />
      <Group.Horizontal allowed={[Member]}>
        <Member name="postcode" />
        <Member name="city" />
      </Group.Horizontal>
    </Group>,
  )
  expect(places).toEqual({ postcode: 'last first', city: 'last last' })
})

it('takes a lone member for a whole block', () => {
  expect(
    placesIn(
      <Group allowed={[false, Member]}>
        <p>only a text</p>
        <Member name="a" />
      </Group>,
    ),
  ).toEqual({ a: 'single -' })
})
