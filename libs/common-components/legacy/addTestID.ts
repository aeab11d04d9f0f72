/** The test id of an element. A value takes the place of "{{value}}" in the name, such as the index of a row. */
export const addTestID = (name: string | undefined, value = '') => name?.replaceAll('{{value}}', value)
