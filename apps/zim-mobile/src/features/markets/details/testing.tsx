import { useState, type ComponentType } from 'react'
import { EMPTY_SECTION, type SectionProps } from './sections'

/** A screen that lists the rows of a section. */
export const createSectionScreen = (Section: ComponentType<SectionProps>) => () => {
  const [record, setRecord] = useState(EMPTY_SECTION)
  return (
    <>
      <Section setStateData={setRecord} />
      <ul>
        {record.data.map((item, index) => (
          <li key={record.keyExtractor(item, index)}>{record.renderItem({ item, index })}</li>
        ))}
      </ul>
    </>
  )
}
