/*
 * Shows pills by size, with and without an icon, then removable pills and filter items. Removal
 * really shortens a list held in state, and that list is full again after a remount.
 */
import { useState } from 'react'
import { FilterItem } from '../filter-item'
import { Star } from '../icons/Star'
import { Pill, type PillSize } from '../pill'
import { Specimens } from './Specimens'

const SIZES: PillSize[] = ['lg', 'md', 'sm']

/**
 * Each filter toggles on its own, so both can be active at once; just 'Margin' starts active.
 */
const Filter = ({ text }: { text: string }) => {
  const [active, setActive] = useState(text === 'Margin')
  return <FilterItem text={text} active={active} onPress={() => setActive(!active)} />
}

export const PillGallery = () => {
  // The text is both the key and what removal compares, so texts must differ. Removing 'Market'
  // leaves 'Limit' and 'Trailing stop limit'.
  const [texts, setTexts] = useState(['Limit', 'Market', 'Trailing stop limit'])
  return (
    <>
      <Specimens title="size; with an icon">
        {SIZES.map(size => (
          <Pill key={size} text="Favorites" size={size} />
        ))}
        {SIZES.map(size => (
          <Pill key={size} text="Favorites" size={size} iconLeft={Star} />
        ))}
      </Specimens>
      <Specimens title="removable">
        {texts.map(text => (
          <Pill key={text} text={text} onRemove={() => setTexts(texts.filter(other => other !== text))} />
        ))}
      </Specimens>
      <Specimens title="filter items, one active">
        <Filter text="Margin" />
        <Filter text="Asset" />
      </Specimens>
    </>
  )
}
